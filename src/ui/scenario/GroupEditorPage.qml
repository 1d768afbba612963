pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Scenario

/// The page of both editors: how many groups there are, and each with its members.
ScreenPage {
    id: page

    required property GroupEditor screen

    tools: [screen.information]

    ColumnGrid {
        wanted: page.contentWidth < 640 * Theme.textUnit ? 1 : 2

        ValueButton {
            control: page.screen.groupsNumber
            Layout.maximumWidth: page.contentWidth
        }
        GameLabel {
            control: page.screen.info
            color: Theme.caption
            Layout.fillWidth: true
        }
    }
    Repeater {
        model: page.screen.DataList
        CountryGroup {
            id: group

            // Nothing is restored: what was the main part before can be a group that is gone.
            Binding {
                target: page
                property: "mainPart"
                value: group
                when: group.row.chosen
                restoreMode: Binding.RestoreNone
            }
        }
    }
}
