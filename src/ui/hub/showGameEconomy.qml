pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

ScreenPage {
    id: page

    required property GameEconomy screen

    fills: true
    list: list

    Flow {
        id: budget
        spacing: Theme.space
        Layout.fillWidth: true

        Repeater {
            model: [page.screen.eMoneyGetPerTurnText, page.screen.taxesShowText, page.screen.tradeShowText]
            GameFigure {
                required property ScreenControl modelData
                control: modelData
                // With large text on a phone each has a line of its own, or the figure would be the smallest there.
                isFlat: budget.width < 300 * Theme.textUnit
                valueSize: isFlat ? Theme.smallText : Theme.largeText
                width: isFlat ? budget.width : Math.min(180 * Theme.textUnit, (budget.width - budget.spacing) / 2)
            }
        }
    }
    GameCards {
        id: list
        rows: page.screen.DataList
        leastWidth: 320
    }
}
