import QtQuick
import Quorvant.Diplomacy

/// What a resolution can ask for: each with what follows when it passes, and how many countries it suits.
ScreenPage {
    id: page

    required property OptionMenu screen

    isToChoose: true

    ColumnGrid {
        leastWidth: 400 * Theme.textUnit
        rowSpacing: Theme.gap
        Repeater {
            model: page.screen.options
            GameCard {}
        }
    }
}
