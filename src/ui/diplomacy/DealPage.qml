import QtQuick
import Quorvant.Diplomacy

/// The two sides of a deal, and what can be agreed.
ScreenPage {
    id: page

    required property DealMenu screen

    panelWidth: 760

    ColumnGrid {
        leastWidth: 240 * Theme.textUnit
        Repeater {
            model: page.screen.sides
            GameCard {
                titleSize: Theme.largeText
                pictureSize: Theme.portrait * 1.5
            }
        }
    }
    GameRows {
        rows: page.screen.options
        GameCard {
            titleSize: Theme.largeText
        }
    }
}
