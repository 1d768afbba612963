import QtQuick
import Quorvant.Market

/// What money can teach a country: each field with what one more level brings, and on its button what is paid.
ScreenPage {
    id: page

    required property GameTechnologyScreen screen

    tools: [screen.technologyBuyQuantity]
    jump: screen.jump
    fills: true
    list: table

    GameTable {
        id: table
        rows: page.screen.technologies
        columns: page.screen.columns
        columnWidth: 144 * Theme.textUnit
    }
}
