pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// All who vote, by their flags. Each lights up with its vote; a bought one stands on a lighter ground.
Flow {
    id: board

    required property RowList rows
    readonly property int least: 2.1 * Theme.icon
    readonly property int columns: Math.max(1, Math.floor((width + spacing) / (least + spacing)))

    visible: lights.count > 0
    spacing: Theme.gap / 2
    Layout.fillWidth: true

    Repeater {
        id: lights
        model: board.rows
        Rectangle {
            id: light

            required property RowControl row
            readonly property ButtonControl sign: row.signs[0] ?? null

            width: Math.floor((board.width + board.spacing) / board.columns) - board.spacing
            height: 1.5 * Theme.icon
            radius: Theme.radius / 2
            color: row.chosen ? Theme.tileUnderPointer : Theme.tile
            border.color: sign ? Theme.roles[sign.role] : "transparent"
            Accessible.role: Accessible.StaticText
            Accessible.name: row.spoken

            GamePicture {
                control: light.row
                size: Theme.icon * 0.8
                opacity: light.sign ? 1 : 0.4
                anchors.left: parent.left
                anchors.leftMargin: Theme.gap / 2
                anchors.verticalCenter: parent.verticalCenter
            }
            GamePicture {
                name: light.sign?.picture ?? ""
                tint: Theme.roles[light.sign?.role ?? Role.Caption]
                size: Theme.icon * 0.7
                anchors.right: parent.right
                anchors.rightMargin: Theme.gap / 2
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
