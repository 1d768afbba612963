pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The names of the columns, upright where their words take more room than the figures below them.
RowLayout {
    id: header

    required property RowList columns
    readonly property bool isUpright: Array.from(children).some(cell => cell.longestWord > cell.width)

    spacing: Theme.gap
    activeFocusOnTab: Theme.isSpoken
    Accessible.role: Accessible.StaticText
    Accessible.name: columns.spoken

    Item {
        Layout.preferredWidth: Theme.icon * 1.5
    }
    Item {
        Layout.preferredWidth: 150 * Theme.textUnit
    }
    Repeater {
        model: header.columns
        Item {
            id: cell

            required property int index
            required property RowControl row

            readonly property real longestWord: name.leastWidth

            implicitHeight: header.isUpright ? name.wishedWidth : name.implicitHeight
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: index < 2 ? 3 : 2

            WholeWords {
                id: name
                text: cell.row.text
                color: Theme.caption
                size: Theme.smallText
                Accessible.ignored: true
                // As the figures below: at their ends in every language.
                horizontalAlignment: header.isUpright || LayoutMirroring.enabled ? Text.AlignLeft : Text.AlignRight
                width: header.isUpright ? parent.height : parent.width
                rotation: header.isUpright ? -90 : 0
                y: header.isUpright ? (parent.height - height) / 2 : parent.height - height
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.horizontalCenterOffset: !header.isUpright ? 0 : (parent.width - height) / (LayoutMirroring.enabled ? -2 : 2)
            }
        }
    }
}
