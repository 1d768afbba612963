import QtQuick
import QtQuick.Layouts
import Quorvant.War

/// The war room: whom the country fights, an order put together from choice to choice, and what there is to send.
ScreenPage {
    id: page

    required property GameWarRoom screen

    title: screen.title
    subtitle: screen.warPeace
    icon: screen.menuIcon
    menu: screen.imageViewTop
    panelWidth: 860
    besideMap: true
    actions: [
        GameLabel {
            control: page.screen.warCommitText
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        },
        GameButton {
            control: page.screen.SendMission
            font.pixelSize: Theme.largeText
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
    ]

    GameTabs {
        rows: page.screen.views
    }
    GridLayout {
        visible: page.screen.atWar.visible
        columns: page.contentWidth < 640 * Theme.textUnit ? 1 : 3
        columnSpacing: Theme.space
        rowSpacing: Theme.gap

        GameLabel {
            control: page.screen.atWar
            Layout.fillWidth: !enemies.visible
        }
        GameTabs {
            id: enemies
            rows: page.screen.wars
        }
        GameButton {
            control: page.screen.toDiplomacy
        }
    }
    ColumnGrid {
        leastWidth: 240 * Theme.textUnit
        Repeater {
            model: page.screen.order
            GameTile {
                iconSize: Theme.portrait
                titleSize: Theme.largeText
                Layout.minimumHeight: 140 * Theme.unit
            }
        }
    }
    GameFigures {
        rows: page.screen.forces
    }
}
