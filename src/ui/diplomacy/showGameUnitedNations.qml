import QtQuick
import QtQuick.Layouts
import Quorvant.Diplomacy

/// A resolution in three choices, what it costs and who is likely to agree, and the way to the vote.
ScreenPage {
    id: page

    required property GameUnitedNations screen

    isToChoose: true
    actions: [
        GameButton {
            control: page.screen.listButton
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        },
        GameButton {
            control: page.screen.sendButton
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
    ]

    ColumnGrid {
        leastWidth: 240 * Theme.textUnit
        Repeater {
            model: halves.isNarrow ? null : page.screen.choices
            GameTile {
                iconSize: Theme.portrait * 1.4
                Layout.minimumHeight: 170 * Theme.unit
            }
        }
        // Lower, so that a phone shows what it costs, too.
        Repeater {
            model: halves.isNarrow ? page.screen.choices : null
            GameCard {
                titleSize: Theme.largeText
                Layout.minimumHeight: 1.5 * Theme.target
            }
        }
    }
    SideBySide {
        id: halves

        GameFigure {
            id: price
            control: page.screen.cost
            width: halves.isNarrow ? halves.width : 200 * Theme.textUnit
        }
        Tally {
            title: page.screen.forecastTitle
            rows: page.screen.forecast
            width: halves.beside(price.width)
        }
    }
}
