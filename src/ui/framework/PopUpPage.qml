import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The page of every pop-up: a message and its answers.
ScreenPage {
    id: page

    required property PopUp screen

    title: screen.popTitle
    back: screen.ExitIcon
    panelWidth: 640

    GameLabel {
        control: page.screen.popMessage
        font.pixelSize: Theme.largeText
        lineHeight: 1.2
        Layout.fillWidth: true
    }
    GameInput {
        control: page.screen.input
        Layout.fillWidth: true
    }
    GridLayout {
        columns: page.width < 560 * Theme.textUnit ? 1 : 2
        columnSpacing: Theme.space
        rowSpacing: Theme.gap
        Layout.fillWidth: true
        Layout.topMargin: Theme.gap

        GameButton {
            control: page.screen.answerNo
            visible: control.visible && text !== ""
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
        GameButton {
            control: page.screen.answerYes
            visible: control.visible && text !== ""
            role: 4
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
    }
}
