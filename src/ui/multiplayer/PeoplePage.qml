import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// A list of persons whose figures are compared.
ScreenPage {
    id: page

    required property PeopleList screen

    fills: true
    list: table

    GameTabs {
        rows: page.screen.tabs
    }
    GameScene {
        control: page.screen.gifPlayer
    }
    GameLabel {
        control: page.screen.emptyText
        color: Theme.caption
        horizontalAlignment: Text.AlignHCenter
        Layout.fillWidth: true
    }
    GameTable {
        id: table
        rows: page.screen.DataList
        columns: page.screen.columns
        columnWidth: 92 * Theme.textUnit
    }
}
