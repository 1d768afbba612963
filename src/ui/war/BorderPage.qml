import QtQuick
import Quorvant.War

/// What stands at each border, beside the map of them; of another country, also how it was seen.
ScreenPage {
    id: page

    required property BorderView screen

    panelWidth: 860
    besideMap: true
    fills: true
    list: fronts

    SideBySide {
        id: flight
        visible: page.screen.scene.picture !== ""

        GameScene {
            control: page.screen.scene
            width: flight.isNarrow ? flight.width : 240 * Theme.unit
            height: (flight.isNarrow ? 110 : 150) * Theme.unit
        }
        GameLabel {
            control: page.screen.outcome
            font.pixelSize: Theme.largeText
            width: flight.beside(240 * Theme.unit)
        }
    }
    GameTable {
        columnWidth: 88 * Theme.textUnit // five of them leave room for the names
        id: fronts
        rows: page.screen.DataList
        columns: page.screen.columns
        visible: page.screen.outcome.role !== Role.Danger
    }
}
