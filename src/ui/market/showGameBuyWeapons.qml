pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Market

/// The ways to buy, and what is there already.
ScreenPage {
    id: page

    required property GameBuyWeapons screen

    isToChoose: true

    ColumnGrid {
        leastWidth: 200 * Theme.textUnit
        Repeater {
            model: page.screen.doors
            SceneTile {
                titleSize: Theme.largeText
                Layout.minimumHeight: (page.contentWidth < 300 * Theme.textUnit || Theme.isLow ? 120 : 200) * Theme.unit
            }
        }
    }
    GameFigures {
        rows: page.screen.holdings
    }
    GameLabel {
        control: page.screen.research
        color: Theme.caption
        font.pixelSize: Theme.smallText
        Layout.leftMargin: Theme.gap
        Layout.bottomMargin: -Theme.gap
    }
    GameFigures {
        rows: page.screen.warheads
    }
}
