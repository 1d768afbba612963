import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// Who a player is and how he has done.
ScreenPage {
    id: page

    required property PlayerCard screen

    tools: [screen.help]
    panelWidth: 760
    actions: GameButton {
        control: page.screen.sendFriendRequest
        Layout.fillWidth: true
    }

    GameFigures {
        rows: page.screen.popMessage
        most: 2
        leastWidth: 300
    }
}
