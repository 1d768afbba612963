import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// Whose turn it is, and the one button that starts it.
ScreenPage {
    id: page

    required property HotSeatLobby screen

    tools: [screen.readMessages]
    actions: GameButton {
        control: page.screen.startMenu
        Layout.fillWidth: true
    }

    GameFigures {
        rows: page.screen.gameInformation
    }
    ColumnGrid {
        leastWidth: 270 * Theme.textUnit

        Repeater {
            model: page.screen.players
            GameCard {
                pictureSize: Theme.portrait * 1.3
            }
        }
    }
}
