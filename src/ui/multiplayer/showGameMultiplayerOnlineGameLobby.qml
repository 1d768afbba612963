pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// A match between the turns: who plays and whose turn it is, how long it still lasts, and what the world is like.
ScreenPage {
    id: page

    required property OnlineLobby screen

    message: heading // it says whose turn it is, also when that changes

    SideBySide {
        id: parts

        Column {
            id: places
            width: parts.beside(state.width)
            spacing: Theme.gap * 0.75

            Repeater {
                model: page.screen.players
                OnlinePlayer {
                    width: places.width
                }
            }
        }
        ColumnLayout {
            id: state
            width: parts.isNarrow ? parts.width : 315 * Theme.textUnit
            spacing: Theme.space * 0.75

            ColumnGrid {
                wanted: state.width < 300 * Theme.textUnit ? 1 : 2

                GameFigure {
                    control: page.screen.turnTime
                    valueSize: Theme.hugeText
                    Layout.fillWidth: true
                    Layout.fillHeight: true // else it keeps the height of an earlier width
                }
                GameButton {
                    control: page.screen.reload
                }
            }
            GameLabel {
                control: page.screen.longestTurn
                color: Theme.caption
                Layout.fillWidth: true
            }
            GameLabel {
                control: page.screen.status
                Layout.fillWidth: true
            }
            GameFigures {
                rows: page.screen.world
                most: 1
            }
            ColumnGrid {
                wanted: 2
                GameButton {
                    control: page.screen.newMessages
                    Layout.fillWidth: true
                    Layout.preferredWidth: 1
                }
                GameButton {
                    control: page.screen.ending
                    Layout.fillWidth: true
                    Layout.preferredWidth: 1
                }
            }
        }
    }
}
