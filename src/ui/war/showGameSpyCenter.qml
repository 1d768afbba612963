import QtQuick
import QtQuick.Layouts
import Quorvant.War

/// An order to the spies, put together from a mission and its target.
ScreenPage {
    id: page

    required property GameSpyCenter screen

    panelWidth: 860
    besideMap: true
    actions: GameButton {
        control: page.screen.SendMission
        font.pixelSize: Theme.largeText
        Layout.fillWidth: true
    }

    GameLabel {
        control: page.screen.spy_commit_text
        visible: !Theme.isLow
        color: Theme.caption
        Layout.fillWidth: true
    }
    ColumnGrid {
        leastWidth: 240 * Theme.textUnit
        Repeater {
            model: page.screen.order
            GameTile {
                iconSize: Theme.portrait * 1.2
                isFlat: Theme.isLow
                titleSize: Theme.largeText
                sceneHeight: (Theme.isLow ? 24 : 76) * Theme.unit
                Layout.minimumHeight: Theme.isLow ? 0 : 200 * Theme.unit
            }
        }
    }
    GameLabel {
        control: page.screen.spy_commit_text
        visible: Theme.isLow
        color: Theme.caption
        Layout.fillWidth: true
    }
    GameRows {
        rows: page.screen.explanation
        GameLabel {
            required property RowControl row
            text: row.text
        }
    }
    GameFigures {
        rows: page.screen.skills
    }
}
