import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The page of a list screen that needs nothing more than its list.
ScreenPage {
    id: page

    required property ListScreen screen

    title: screen.title
    subtitle: screen.subtitle
    icon: screen.menuIcon
    back: screen.backButton
    fills: true

    ToolRow {
        rows: page.screen.tools
    }
    GameLabel {
        control: page.screen.emptyText
        color: Theme.caption
        horizontalAlignment: Text.AlignHCenter
        Layout.fillWidth: true
        Layout.topMargin: Theme.wideSpace
    }
    GameList {
        id: list
        rows: page.screen.DataList
    }
    Connections {
        target: page.screen
        function onFastScrollUp() {
            list.positionViewAtBeginning();
        }
    }
}
