import QtQuick
import Quorvant.Multiplayer

/// The profile, and below it what can be set.
ScreenPage {
    id: page

    required property OnlineSettings screen

    panelWidth: 760

    GameFigures {
        rows: page.screen.profile
        most: 2
    }
    ColumnGrid {
        leastWidth: 300 * Theme.textUnit

        Repeater {
            model: page.screen.options
            GameCard {
                leadsOn: true
            }
        }
    }
}
