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
                Layout.minimumHeight: 200 * Theme.unit
            }
        }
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
