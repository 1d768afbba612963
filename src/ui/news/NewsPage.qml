import QtQuick
import QtQuick.Layouts
import Quorvant.News

/// The page of all lists of news.
ScreenPage {
    id: page

    required property NewsList screen

    title: screen.title
    subtitle: screen.subtitle
    icon: screen.menuIcon
    back: screen.backButton
    fills: true

    RowLayout {
        visible: page.screen.jumpButton.visible
        spacing: Theme.gap

        ToolRow {
            rows: page.screen.tools
        }
        GameButton {
            control: page.screen.jumpButton
            text: list.atYBeginning ? "▼" : "▲"
            visible: control.visible && list.count > 12
        }
    }
    GameLabel {
        control: page.screen.message
        color: Theme.caption
        Layout.fillWidth: true
    }
    GameAnimation {
        control: page.screen.gifPlayer
        Layout.alignment: Qt.AlignHCenter
    }
    GameLabel {
        control: page.screen.emptyText
        color: Theme.caption
        font.pixelSize: Theme.largeText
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
        function onJumped() {
            if (list.atYBeginning)
                list.positionViewAtEnd();
            else
                list.positionViewAtBeginning();
        }
    }
}
