import QtQuick
import Quorvant.Market

/// All suppliers at a glance, each with its answer.
ScreenPage {
    id: page

    required property GameBuyWeaponsMarket screen

    title: screen.title
    icon: screen.icon
    money: screen.money
    back: screen.back
    menu: screen.menu
    fills: true
    list: list

    GameList {
        id: list
        rows: page.screen.suppliers
    }
}
