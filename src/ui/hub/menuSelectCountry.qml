import QtQuick
import Quorvant.Hub

/// All countries at once, as far as they fit.
ScreenPage {
    id: page

    required property MenuSelectCountry screen

    isToChoose: true
    jump: screen.jump
    fills: true
    list: grid

    GameCards {
        id: grid
        rows: page.screen.options
        leastWidth: 195
    }
}
