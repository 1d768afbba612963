import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

ScreenPage {
    id: page

    required property GameEnd screen

    title: screen.Title
    subtitle: screen.subTitle
    panelWidth: 720
    actions: GameButton {
        control: page.screen.NewGame_txt
        role: 4
        Layout.fillWidth: true
    }

    GameAnimation {
        control: page.screen.gifPlayer
        Layout.alignment: Qt.AlignHCenter
    }
    GameLabel {
        control: page.screen.endText1
        font.pixelSize: Theme.largeText
        lineHeight: 1.2
        Layout.fillWidth: true
    }
    GameLabel {
        control: page.screen.endText2
        lineHeight: 1.2
        Layout.fillWidth: true
    }
    Connections {
        target: page.screen
        function onFastScrollUp() {
            page.scrollUp();
        }
    }
}
