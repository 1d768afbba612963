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
    actions: [
        Answer {
            control: page.screen.answerNo
        },
        Answer {
            control: page.screen.answerYes
        }
    ]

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

    component Answer: GameButton {
        visible: control.visible && text !== ""
        Layout.fillWidth: true
        Layout.preferredWidth: 1
    }
}
