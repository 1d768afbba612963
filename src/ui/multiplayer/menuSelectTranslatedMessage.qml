import QtQuick
import Quorvant.Framework

/// Many sentences, side by side as far as they fit.
ScreenPage {
    id: page

    required property OptionMenu screen

    isToChoose: true

    ColumnGrid {
        leastWidth: 300 * Theme.textUnit

        Repeater {
            model: page.screen.options
            GameCard {}
        }
    }
}
