import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// What both sides lost of one kind: a figure at each edge, and what is counted between them or, where that takes their
/// room, above them.
Item {
    id: line

    required property RowControl row
    readonly property ScreenControl attacker: row.cells[0]
    readonly property ScreenControl defender: row.cells[1]
    readonly property real roomBeside: (width - counted.implicitWidth) / 2 - Theme.gap
    readonly property bool isNarrow: Math.max(first.wishedWidth, second.wishedWidth) > roomBeside

    implicitHeight: figures.y + figures.height
    activeFocusOnTab: Theme.isSpoken
    Accessible.role: Accessible.StaticText
    Accessible.name: attacker.caption + ", " + defender.caption

    Rectangle {
        color: Theme.line
        width: parent.width
        height: 1
    }
    RowLayout {
        id: counted

        spacing: Theme.gap
        width: Math.min(implicitWidth, parent.width)
        y: Theme.gap + (line.isNarrow ? 0 : (figures.height - height) / 2)
        anchors.horizontalCenter: parent.horizontalCenter

        GamePicture {
            control: line.row
            tint: Theme.caption
        }
        WholeWords {
            text: line.row.text
            size: Theme.bodyText
            color: Theme.caption
            Layout.preferredWidth: wishedWidth
            Layout.fillWidth: true
            Accessible.ignored: true
        }
    }
    RowLayout {
        id: figures

        spacing: Theme.gap
        width: parent.width
        y: Theme.gap + (line.isNarrow ? counted.height : 0)

        SideFigure {
            id: first
            control: line.attacker
        }
        SideFigure {
            id: second
            control: line.defender
            horizontalAlignment: Text.AlignRight
        }
    }

    component SideFigure: WholeWords {
        text: control.figure
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        Accessible.ignored: true
    }
}
