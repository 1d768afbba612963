pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// Who has joined a world and which countries they have, beside its rules.
ScreenPage {
    id: page

    required property OnlineCountriesSelect screen

    tools: [screen.reload]
    mainPart: null // or it would be the button that deletes the world
    actions: GameButton {
        control: page.screen.startGame
        font.pixelSize: Theme.largeText
        Layout.fillWidth: true
    }

    SideBySide {
        id: parts

        Column {
            id: places
            width: parts.beside(rules.width)
            spacing: Theme.gap * 0.75

            Repeater {
                model: page.screen.players
                OnlinePlayer {
                    width: places.width
                }
            }
        }
        ColumnLayout {
            id: rules
            width: parts.isNarrow ? parts.width : 315 * Theme.textUnit
            spacing: Theme.space

            GameFigures {
                rows: page.screen.worldData
                most: 1
            }
            GameButton {
                control: page.screen.worldOptions
                Layout.fillWidth: true
            }
        }
    }
}
