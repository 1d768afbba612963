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
        spacing: Theme.space

        Side {
            id: alliances
            rows: page.screen.worldAlliances
        }
        Side {
            id: relations
            rows: page.screen.worldRelations
        }
    }

    /// The way to the editor, and below it what was made there.
    component Side: Column {
        id: side

        required property RowList rows
        readonly property real heightOfWay: cards.count > 0 ? cards.itemAt(0).implicitHeight : 0

        width: sides.half
        spacing: Theme.gap

        Repeater {
            id: cards
            model: side.rows
            GameCard {
                required property int index

                width: side.width
                height: index > 0 || sides.isNarrow ? implicitHeight : Math.max(alliances.heightOfWay, relations.heightOfWay)
                leadsOn: true
            }
        }
    }
}
