import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The page of every pop-up: a message and its answers.
ScreenPage {
    id: page

    required property PopUp screen

    panelWidth: 640
    mainPart: no
    message: message
    actions: [
        Answer {
            id: no
            control: page.screen.answerNo
        },
        Answer {
            id: yes
            control: page.screen.answerYes
        }
    ]

    GameLabel {
        id: message
        control: page.screen.popMessage
        font.pixelSize: Theme.largeText
        spread: 1.2
        Layout.fillWidth: true
        // Who listens stands here. Where there is nothing to choose, Enter is for the only answer.
        Keys.forwardTo: no.visible ? [] : [yes]
    }
    GameInput {
        control: page.screen.input
        // Where something would be lost, Enter alone is not enough.
        onAccepted: page.screen.answerYes.role === Role.Next ? page.screen.answerYes.press() : no.forceActiveFocus(Qt.TabFocusReason)
        Layout.fillWidth: true
    }

    component Answer: GameButton {
        visible: control.visible && text !== ""
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredWidth: 1
    }
}
