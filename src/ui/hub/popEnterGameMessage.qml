import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

// Parts read the id of their line.
// qmllint disable unqualified

/// Sentences, and figures that line up at the end of their rows, beside the map.
ScreenPage {
    id: page

    required property EnterGameMessage screen

    title: screen.popTitle
    icon: screen.menuIcon
    panelWidth: 480
    besideMap: true
    actions: GameButton {
        control: page.screen.closeButton
        role: Role.Next
        Layout.fillWidth: true
    }

    Repeater {
        model: page.screen.optionTextInfo
        RowLayout {
            id: line

            required property RowControl row

            spacing: Theme.space
            Accessible.role: Accessible.StaticText
            Accessible.name: row.spoken

            GameLabel {
                text: line.row.text
                color: Theme.roles[line.row.titleRole]
                lineHeight: 1.2
                Layout.fillWidth: true
                Accessible.ignored: true
            }
            GameLabel {
                text: line.row.detail
                visible: text !== ""
                color: Theme.roles[line.row.detailRole]
                font.bold: true
                Accessible.ignored: true
            }
        }
    }
}
