import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// Worlds to join or to go on in, at a glance.
ScreenPage {
    id: page

    required property OnlineWorlds screen

    tools: [screen.search]
    fills: true
    list: table
    actions: GameButton {
        control: page.screen.create
        Layout.fillWidth: true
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
    }
}
