import QtQuick
import QtQuick.Layouts
import Quorvant.Setup

/// The page of every setup of a game.
ScreenPage {
    id: page

    required property SetupScreen screen

    isToChoose: true
    tools: [screen.information]
    actions: GameButton {
        control: page.screen.startGame
        font.pixelSize: Theme.largeText
        Layout.fillWidth: true
    }

    ColumnGrid {
        // In three columns even the rules of a sandbox leave room for the start below.
        wanted: width < 560 * Theme.textUnit ? 1 : rules.count > 8 ? 3 : 2

        Repeater {
            id: rules
            model: page.screen.choices
            GameCard {
                titleSize: Theme.largeText
            }
        }
    }
}
