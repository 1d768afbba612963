import QtQuick
import Quorvant.Market

/// All suppliers at a glance, each with its answer.
ScreenPage {
    id: page

    required property GameBuyWeaponsMarket screen

    fills: true
    list: list

    GameList {
        id: list
        rows: page.screen.suppliers
    }
}
