import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// The final standings: what the world was like, and below it how each player has done.
ScreenPage {
    id: page

    required property FinalStandings screen

    fills: true
    list: table

    GameLabel {
        control: page.screen.outcome
        font.pixelSize: Theme.largeText
        Layout.fillWidth: true
    }
    GameFigures {
        rows: page.screen.world
        leastWidth: 300
    }
    GameTable {
        id: table
        rows: page.screen.players
        columns: page.screen.columns
    }
    GameLabel {
        control: page.screen.aboutStar
        Layout.fillWidth: true
    }
}
