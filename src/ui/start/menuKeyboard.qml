import QtQuick
import QtQuick.Layouts
import Quorvant.Start

ScreenPage {
    id: page

    required property MenuKeyboard screen

    panelWidth: 640

    GameLabel {
        control: page.screen.keyboardKeyText
        font.pixelSize: Theme.largeText
        spread: 1.5
        Layout.fillWidth: true
    }
}
