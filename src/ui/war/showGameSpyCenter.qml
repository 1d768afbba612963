pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.War

/// An order to the spies, put together from a mission and its target.
ScreenPage {
    id: page

    required property GameSpyCenter screen
    /// On a phone mission, price and target are in sight with the button that sends the spies.
    readonly property bool isLow: contentWidth < 640 * Theme.textUnit || Theme.isLow

    isToChoose: true
    panelWidth: 860
    besideMap: true
    actions: GameButton {
        control: page.screen.SendMission
        font.pixelSize: Theme.largeText
        Layout.fillWidth: true
    }

    GameLabel {
        control: page.screen.spy_commit_text
        visible: !page.isLow
        color: Theme.caption
        Layout.fillWidth: true
    }
    ColumnGrid {
        leastWidth: 240 * Theme.textUnit
        Repeater {
            model: page.screen.order
            GameTile {
                iconSize: Theme.portrait * 1.2
                isFlat: page.isLow
                titleSize: Theme.largeText
                sceneHeight: (page.isLow ? 24 : 76) * Theme.unit
                Layout.minimumHeight: page.isLow ? 0 : 200 * Theme.unit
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
    GameLabel {
        control: page.screen.spy_commit_text
        visible: page.isLow
        color: Theme.caption
        Layout.fillWidth: true
    }
    GameFigures {
        rows: page.screen.skills
    }
}
