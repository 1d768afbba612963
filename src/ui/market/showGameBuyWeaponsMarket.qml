import QtQuick
import QtQuick.Layouts
import Quorvant.Market

/// All suppliers at a glance, each with its answer.
ScreenPage {
    id: page

    required property GameBuyWeaponsMarket screen

    fills: true
    list: list

    GameLabel {
        control: page.screen.cutOff
        Layout.fillWidth: true
    }
    GameList {
        id: list
        rows: page.screen.suppliers
    }
}
