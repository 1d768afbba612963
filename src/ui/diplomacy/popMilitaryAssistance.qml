pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Diplomacy

/// How many weapons of each kind go to a friend.
ScreenPage {
    id: page

    required property MilitaryAssistance screen

    panelWidth: 860
    actions: [
        GameButton {
            control: page.screen.sendButton
            Layout.fillWidth: true
        }
    ]

    ColumnGrid {
        leastWidth: 170 * Theme.textUnit
        most: 4
        Repeater {
            model: page.screen.amounts
            // Its height may follow its width a moment later only: the grid is still being arranged.
            Column {
                id: unit
                required property InputControl modelData
                Layout.fillWidth: true
                Layout.preferredWidth: 1

                GameInput {
                    control: unit.modelData
                    width: unit.width
                    onAccepted: page.screen.sendButton.press()
                }
            }
        }
    }
    Column {
        id: outcome
        spacing: Theme.gap
        visible: page.screen.sentText.visible
        Layout.fillWidth: true

        GameLabel {
            control: page.screen.sentText
            color: Theme.roles[page.screen.sentText.role]
            font.pixelSize: Theme.largeText
            width: parent.width
        }
        Repeater {
            model: page.screen.changes
            ChangeOfBoth {
                width: outcome.width
            }
        }
    }
}
