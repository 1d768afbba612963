pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Diplomacy

/// A resolution in three choices, what it costs and who is likely to agree, and the way to the vote.
ScreenPage {
    id: page

    required property GameUnitedNations screen
    /// On a phone the choices and what they cost are in sight with the button that submits them.
    readonly property bool isLow: contentWidth < 640 * Theme.textUnit || Theme.isLow

    isToChoose: true
    subtitle: Theme.isLow ? null : screen.subtitle
    actions: [
        GameButton {
            control: page.screen.listButton
            Layout.fillWidth: true
        },
        GameButton {
            control: page.screen.sendButton
            Layout.fillWidth: true
        }
    ]

    ColumnGrid {
        leastWidth: 240 * Theme.textUnit
        Repeater {
            model: page.screen.choices
            GameTile {
                iconSize: Theme.portrait * 1.4
                isFlat: page.isLow
                Layout.minimumHeight: page.isLow ? 0 : 170 * Theme.unit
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
