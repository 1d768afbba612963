import QtQuick
import Quorvant.Start

/// The results of all games, the newest first.
ScreenPage {
    id: page

    required property GameHighScore screen

    fills: true
    list: table

    GameTable {
        id: table
        rows: page.screen.DataList
        columns: page.screen.columns
    }
}
