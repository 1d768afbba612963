import QtQuick
import QtQuick.Layouts
import Quorvant.News

/// The page of all lists of news.
ScreenPage {
    id: page

    required property NewsList screen

    jump: screen.jump
    fills: true
    keepsHeight: true
    list: list
    message: heading // it says whose news are left
    actions: GameButton {
        control: page.screen.next
        role: Role.Next
        Layout.fillWidth: true
    }

    GameTabs {
        rows: page.screen.kinds
    }
    GameTabs {
        rows: page.screen.tabs
    }
    GameRows {
        rows: page.screen.headline
        GameCard {
            leadsOn: true
            titleSize: Theme.largeText
        }
    }
    GameLabel {
        control: page.screen.message
        color: Theme.caption
        Layout.fillWidth: true
    }
    GameScene {
        control: page.screen.gifPlayer
    }
    GameLabel {
        control: page.screen.emptyText
        color: Theme.caption
        font.pixelSize: Theme.largeText
        horizontalAlignment: Text.AlignHCenter
        Layout.fillWidth: true
        Layout.topMargin: Theme.space
    }
    GameList {
        id: list
        rows: page.screen.DataList
    }
}
