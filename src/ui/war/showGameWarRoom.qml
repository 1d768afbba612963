pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.War

/// The war room: whom the country fights, an order put together from choice to choice, and what there is to send.
ScreenPage {
    id: page

    required property GameWarRoom screen
    readonly property bool isWide: contentWidth >= 640 * Theme.textUnit
    /// What speaks against an order is never scrolled away.
    readonly property bool isBesideOrder: isWide && !isLow || screen.warCommitText.role === Role.Danger
    /// On a phone operation and forces are in sight with the button that sends them.
    readonly property bool isLow: !isWide || Theme.isLow

    isToChoose: true
    subtitle: isLow ? null : screen.subtitle
    panelWidth: 860
    besideMap: true
    actions: [
        GameLabel {
            control: page.screen.warCommitText
            visible: page.isBesideOrder
            Accessible.ignored: page.screen.warCommitText.role === Role.Danger // the button says it
            font.pixelSize: Theme.smallText
            Layout.fillWidth: true
            Layout.preferredWidth: 2
            Layout.columnSpan: page.isWide ? 1 : page.actionColumns
        },
        GameButton {
            control: page.screen.SendMission
            font.pixelSize: Theme.largeText
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            Layout.columnSpan: page.isWide ? 1 : page.actionColumns
        }
    ]

    GameTabs {
        rows: page.screen.views
    }
    GridLayout {
        columns: 1
        rowSpacing: Theme.space

        GridLayout {
            visible: page.screen.atWar.visible
            columns: page.isWide ? 3 : 1
            columnSpacing: Theme.space
            rowSpacing: Theme.gap
            Layout.row: page.isLow ? 1 : 0

            ColumnLayout {
                spacing: 0
                Layout.fillWidth: page.screen.toDiplomacy.visible
                GameLabel {
                    control: page.screen.atWar
                    Layout.fillWidth: true
                }
                GameLabel {
                    control: page.screen.troopsThere
                    color: Theme.caption
                    font.pixelSize: Theme.smallText
                    Layout.fillWidth: true
                    Accessible.ignored: true // each enemy says it
                }
            }
            GameTabs {
                rows: page.screen.wars
                isNarrow: !page.isWide
            }
            GameButton {
                control: page.screen.toDiplomacy
            }
        }
        ColumnGrid {
            leastWidth: 240 * Theme.textUnit
            Layout.row: page.isLow ? 0 : 1
            Repeater {
                model: page.screen.order
                GameTile {
                    iconSize: Theme.portrait
                    isFlat: page.isLow
                    titleSize: Theme.largeText
                    sceneHeight: (page.isLow ? 24 : 40) * Theme.unit
                    Layout.minimumHeight: page.isLow ? 0 : 140 * Theme.unit
                }
            }
        }
    }
    GameLabel {
        control: page.screen.warCommitText
        visible: !page.isBesideOrder
        Layout.fillWidth: true
    }
    GameFigures {
        rows: page.screen.forces
    }
}
