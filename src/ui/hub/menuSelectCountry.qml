import QtQuick
import Quorvant.Hub

/// All countries at once, as far as they fit.
ScreenPage {
    id: page

    required property MenuSelectCountry screen

    title: screen.title
    subtitle: screen.subtitle
    jump: screen.jump
    back: screen.back
    fills: true
    list: grid

    GameCards {
        id: grid
        rows: page.screen.options
        leastWidth: 195
    }
}
