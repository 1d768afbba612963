import QtQuick
import QtQuick.Templates as T
import Quorvant.Framework

/// What all buttons share: a finger's width, the focus frame, the keyboard and the screen reader. Takes a button of the
/// screen, or a name and a handler of its own.
T.Button {
    id: pressable

    property ButtonControl control
    property string spoken: control ? control.spoken : text
    property int role: control ? control.role : 0
    property string picture: control ? control.picture : ""
    property color fill: Theme.tile
    property color edge: Theme.line

    text: control ? control.text : ""
    visible: !control || control.visible
    enabled: !control || control.enabled
    opacity: enabled ? 1 : 0.45
    padding: Theme.gap
    leftPadding: Theme.space
    rightPadding: Theme.space
    implicitWidth: Math.max(Theme.target, implicitContentWidth + leftPadding + rightPadding)
    implicitHeight: Math.max(Theme.target, implicitContentHeight + topPadding + bottomPadding)
    font.pixelSize: Theme.bodyText
    focusPolicy: Qt.StrongFocus

    Accessible.role: Accessible.Button
    Accessible.name: spoken
    Accessible.onPressAction: clicked()
    Keys.onReturnPressed: clicked()
    Keys.onEnterPressed: clicked()
    onClicked: if (control) control.press()

    background: Rectangle {
        color: pressable.focusPolicy !== Qt.NoFocus && (pressable.down || pressable.hovered) ? Qt.lighter(pressable.fill, 1.25) : pressable.fill
        border.color: pressable.edge
        radius: Theme.radius
    }
}
