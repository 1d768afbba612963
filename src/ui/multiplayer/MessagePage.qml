import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// A message being written: what is still to be chosen, and below it the button that sends it.
ScreenPage {
    id: page

    required property MessageComposer screen

    isToChoose: true
    tools: [screen.checkMessages]
    fills: true
    list: list
    panelWidth: 720
    actions: GameButton {
        control: page.screen.send
        font.pixelSize: Theme.largeText
        Layout.fillWidth: true
    }

    GameList {
        id: list
        rows: page.screen.rows
    }
}
