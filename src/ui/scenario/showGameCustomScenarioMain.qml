pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Scenario

/// The scenario as a whole: alliances on one side, relations on the other.
ScreenPage {
    id: page

    required property CustomScenarioMain screen

    actions: [
        GameButton {
            control: page.screen.loadScenario
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        },
        GameButton {
            control: page.screen.saveScenario
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
    ]

    SideBySide {
        id: sides

        Side {
            rows: page.screen.worldAlliances
        }
        Side {
            rows: page.screen.worldRelations
        }
    }
    GameLabel {
        control: page.screen.worldStatusInfo
        color: Theme.caption
        Layout.fillWidth: true
    }

    /// The way to the editor, and below it what was made there.
    component Side: Column {
        id: side

        required property RowList rows

        width: sides.half
        spacing: Theme.gap

        Repeater {
            model: side.rows
            GameCard {
                width: side.width
                leadsOn: true
            }
        }
    }
}
