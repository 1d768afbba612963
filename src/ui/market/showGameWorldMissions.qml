import QtQuick
import Quorvant.Market

/// Twelve ventures: what each brings, takes, and how far it has come.
ScreenPage {
    id: page

    required property GameWorldMissions screen

    tools: [screen.imageViewHelp]
    jump: screen.jump

    ColumnGrid {
        leastWidth: 300 * Theme.textUnit
        Repeater {
            model: page.screen.missions
            SceneTile {}
        }
    }
}
