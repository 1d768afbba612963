import QtQuick
import Quorvant.Framework

// qmllint disable deferred-property-id

/// A part of the treasury, and how much that is.
PressableRow {
    id: gift

    readonly property ButtonControl sum: row.cells[0]

    horizontalPadding: Theme.gap

    contentItem: Column {
        GameLabel {
            text: gift.sum.caption
            color: Theme.caption
            font.pixelSize: Theme.smallText
            horizontalAlignment: Text.AlignHCenter
            width: parent.width
            Accessible.ignored: true
        }
        GameLabel {
            text: gift.sum.figure
            horizontalAlignment: Text.AlignHCenter
            width: parent.width
            Accessible.ignored: true
        }
    }
}
