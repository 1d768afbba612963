import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// What both sides lost of one kind: a figure at each edge, and between them what is counted.
ColumnLayout {
    id: line

    required property RowControl row
    readonly property ScreenControl attacker: row.cells[0]
    readonly property ScreenControl defender: row.cells[1]

    spacing: Theme.gap
    activeFocusOnTab: Theme.isSpoken
    Accessible.role: Accessible.StaticText
    Accessible.name: attacker.caption + ", " + defender.caption

    Rectangle {
        color: Theme.line
        implicitHeight: 1
        Layout.fillWidth: true
    }
    RowLayout {
        spacing: Theme.gap

        SideFigure {
            control: line.attacker
        }
        GamePicture {
            control: line.row
            tint: Theme.caption
        }
        GameLabel {
            text: line.row.text
            color: Theme.caption
            Accessible.ignored: true
        }
        SideFigure {
            control: line.defender
            horizontalAlignment: Text.AlignRight
        }
    }

    component SideFigure: GameLabel {
        text: control.figure
        font.pixelSize: Theme.titleText
        wrapMode: Text.NoWrap
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        Accessible.ignored: true
    }
}
