import QtQuick
import QtQuick.Layouts
import Quorvant.Scenario

/// A group: what it stands for, how many belong to it, and its members.
Rectangle {
    id: group

    required property RowControl row
    readonly property bool isNarrow: width > 0 && width < 640 * Theme.textUnit

    color: "transparent"
    border.color: Theme.line
    radius: Theme.radius
    implicitHeight: inside.implicitHeight + 1.5 * Theme.space
    Layout.fillWidth: true

    ColumnLayout {
        id: inside
        x: Theme.space * 0.75
        y: x
        width: parent.width - 2 * x
        spacing: Theme.space * 0.75

        ColumnGrid {
            wanted: group.isNarrow ? 2 : 4
            columnSpacing: Theme.gap
            rowSpacing: Theme.gap

            ValueButton {
                control: group.row.buttons[0]
                Layout.fillWidth: group.isNarrow
            }
            ValueButton {
                control: group.row.buttons[1]
                Layout.fillWidth: group.isNarrow
            }
            GameFigure {
                control: group.row.cells[0]
                alignment: group.isNarrow ? Text.AlignLeft : Text.AlignRight
                Layout.fillWidth: true
            }
            GameButton {
                control: group.row.buttons[2]
                Layout.fillWidth: group.isNarrow
            }
        }
        ColumnGrid {
            leastWidth: 160 * Theme.textUnit
            columnSpacing: Theme.gap
            rowSpacing: Theme.gap
            visible: members.count > 0

            Repeater {
                id: members
                model: group.row.pictures
                GroupMember {}
            }
        }
    }
}
