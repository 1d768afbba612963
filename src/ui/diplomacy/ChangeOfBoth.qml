import QtQuick
import Quorvant.Framework

/// A figure that changed: what it counts, and below it how it went on one side or both. Each is heard with its name.
Column {
    id: line

    required property RowControl row

    spacing: Theme.gap / 4

    Rectangle {
        color: Theme.line
        width: parent.width
        height: 1
    }
    GameLabel {
        text: line.row.text
        color: Theme.caption
        font.pixelSize: Theme.smallText
        horizontalAlignment: line.row.cells[1].figure === "" ? Text.AlignLeft : line.row.cells[0].figure === "" ? Text.AlignRight : Text.AlignHCenter
        width: parent.width
        Accessible.ignored: true
    }
    Item {
        width: parent.width
        height: Math.max(sender.height, target.height)

        Change {
            id: sender
            control: line.row.cells[0]
            width: parent.width / 2
            anchors.left: parent.left
        }
        Change {
            id: target
            control: line.row.cells[1]
            width: Math.min(oneLine, parent.width / 2)
            anchors.right: parent.right
        }
    }
}
