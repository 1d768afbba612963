import QtQuick
import QtQuick.Templates as T
import Quorvant.Framework

/// A line to type, with its prompt above it. No layout: a page that shows it later would leave it no room.
Item {
    id: input

    required property InputControl control
    signal accepted

    visible: control.visible
    implicitHeight: field.y + field.height

    GameLabel {
        id: prompt
        text: input.control.text
        visible: text !== ""
        color: Theme.caption
        font.pixelSize: Theme.smallText
        width: input.width
        Accessible.ignored: true
    }
    T.TextField {
        id: field

        /// Here the keyboard begins.
        readonly property bool isNext: true

        /// A number is typed in its place, not beside it.
        function selectZero() {
            if (activeFocus && text === "0")
                selectAll();
        }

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
        horizontalAlignment: Text.AlignLeft // empty, too, it begins where the language does
        verticalAlignment: Text.AlignVCenter
        implicitHeight: Math.max(Theme.target, contentHeight + topPadding + bottomPadding)
        y: prompt.text === "" ? 0 : prompt.height + Theme.gap / 2
        width: input.width
        Accessible.name: input.control.spoken
        // Of a password's field the system's screen reader hears no name, only this, which isn't drawn.
        placeholderText: input.control.secret ? input.control.spoken : ""
        // Who pastes a code or a password has often copied the end of its line, too, and can't see it.
        onTextEdited: input.control.value = text.replace(/[\r\n]/g, "")
        onAccepted: input.accepted()
        onActiveFocusChanged: selectZero()
        // Later, because the click still moves the cursor.
        onReleased: Qt.callLater(selectZero) // qmllint disable type

        background: Rectangle {
            color: Theme.tile
            border.color: Theme.line
            radius: Theme.radius
        }
    }
}
