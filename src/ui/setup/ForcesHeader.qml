import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The names of the columns, upright to take no more room than the figures below them.
RowLayout {
    id: header

    required property RowList columns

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

            implicitHeight: name.implicitWidth
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: index < 2 ? 3 : 2

            GameLabel {
                id: name
                text: cell.row.text
                color: Theme.caption
                font.pixelSize: Theme.smallText
                wrapMode: Text.NoWrap
                Accessible.ignored: true
                width: parent.height
                rotation: -90
                anchors.verticalCenter: parent.verticalCenter
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.horizontalCenterOffset: (parent.width - height) / (LayoutMirroring.enabled ? -2 : 2)
            }
        }
    }
}
