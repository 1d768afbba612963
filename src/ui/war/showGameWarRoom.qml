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
    actions: GameButton {
        control: page.screen.SendMission
        font.pixelSize: Theme.largeText
        Layout.fillWidth: true
    }

    GameTabs {
        rows: page.screen.views
    }
    GameTabs {
        rows: page.screen.wars
    }
    RowLayout {
        visible: page.screen.peace.visible
        spacing: Theme.gap

        GameLabel {
            control: page.screen.peace
            Layout.fillWidth: true
        }
        GameButton {
            control: page.screen.toDiplomacy
        }
    }
    GameLabel {
        control: page.screen.warCommitText
        color: Theme.caption
        Layout.fillWidth: true
    }
    ColumnGrid {
        leastWidth: 240 * Theme.textUnit
        Repeater {
            model: page.screen.order
            GameTile {
                iconSize: Theme.portrait * 1.2
                titleSize: Theme.largeText
                Layout.minimumHeight: 140 * Theme.unit
            }
        }
    }
    GameLabel {
        control: page.screen.obstacle
        color: Theme.danger
        Layout.fillWidth: true
    }
    GameFigures {
        rows: page.screen.forces
    }
}
