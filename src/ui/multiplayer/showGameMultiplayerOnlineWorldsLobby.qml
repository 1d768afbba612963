import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// Worlds to join or to go on in, at a glance.
ScreenPage {
    id: page

    required property OnlineWorlds screen

    title: screen.title
    subtitle: screen.subtitle
    tools: [screen.search]
    back: screen.backButton
    fills: true
    list: table

    GameLabel {
        control: page.screen.emptyText
        color: Theme.caption
        horizontalAlignment: Text.AlignHCenter
        Layout.fillWidth: true
        Layout.topMargin: Theme.wideSpace
    }
    GameTable {
        id: table
        rows: page.screen.DataList
        columns: page.screen.columns
    }
}
