import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// A form whose lines depend on what the player wants of his account.
ScreenPage {
    id: page

    required property ConnectUser screen

    panelWidth: 640
    message: message
    actions: GameButton {
        control: page.screen.connect
        Layout.fillWidth: true
    }

    GameLabel {
        id: message
        control: page.screen.messageAccount
        font.pixelSize: Theme.largeText
        spread: 1.2
        Layout.fillWidth: true
    }
    Repeater {
        id: lines
        model: [page.screen.email, page.screen.password, page.screen.code]
        GameInput {
            required property InputControl modelData
            required property int index
            control: modelData
            /// Enter goes on to the next line; in the last one it sends the form.
            onAccepted: {
                const next = lines.itemAt(index + 1);
                if (next && next.visible)
                    next.nextItemInFocusChain().forceActiveFocus(Qt.TabFocusReason);
                else
                    page.screen.connect.press();
            }
            Layout.fillWidth: true
        }
    }
}
