import QtQuick
import QtQuick.Layouts
import Quorvant.News

ScreenPage {
    id: page

    required property GameNewsReward screen

    panelWidth: 720
    actions: [
        GameButton {
            control: page.screen.menuButton
            role: Role.Link
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        },
        GameButton {
            control: page.screen.actionButton
            role: Role.Next
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
    ]

    GameScene {
        control: page.screen.gifPlayer
    }
    GameLabel {
        control: page.screen.message
        font.pixelSize: Theme.largeText
        spread: 1.3
        Layout.fillWidth: true
    }
}
