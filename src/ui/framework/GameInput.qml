import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Quorvant.Framework

/// A line to type, with its prompt above it.
ColumnLayout {
    id: input

    required property InputControl control
    signal accepted

    visible: control.visible
    spacing: Theme.gap / 2

    GameLabel {
        text: input.control.text
        visible: text !== ""
        color: Theme.caption
        font.pixelSize: Theme.smallText
        Layout.fillWidth: true
        Accessible.ignored: true
    }
    T.TextField {
        id: field

        /// Here the keyboard begins.
        readonly property bool isNext: true

        text: input.control.value
        maximumLength: input.control.longest
        echoMode: input.control.secret ? TextInput.Password : TextInput.Normal
        enabled: input.control.enabled
        color: Theme.text
        selectionColor: Theme.next
        selectedTextColor: Theme.nextText
        font.family: Theme.fontFamily
        font.pixelSize: Theme.bodyText
        padding: Theme.space * 0.75
        verticalAlignment: Text.AlignVCenter
        implicitHeight: Math.max(Theme.target, contentHeight + topPadding + bottomPadding)
        Layout.fillWidth: true
        Accessible.name: input.control.spoken
        onTextEdited: input.control.value = text
        onAccepted: input.accepted()

        background: Rectangle {
            color: Theme.tile
            border.color: Theme.line
            radius: Theme.radius
        }
    }
}
