import QtQuick
import Quorvant.Framework

/// A picture or a button within a row.
GameButton {
    required property int index
    required property var modelData
    property int size: Theme.icon

    text: modelData.text
    spoken: modelData.spoken
    picture: modelData.picture
    role: modelData.role === 5 && !modelData.pressable ? 1 : modelData.role
    enabled: modelData.enabled
    pictureSize: size
    focusPolicy: modelData.pressable ? Qt.StrongFocus : Qt.NoFocus
    hoverEnabled: modelData.pressable
    padding: 0
    leftPadding: text === "" ? 0 : Theme.gap
    rightPadding: leftPadding
    implicitWidth: Math.max(modelData.pressable ? Theme.target : 0, implicitContentWidth + 2 * leftPadding)
    Accessible.ignored: !modelData.pressable
    onClicked: modelData.isPicture ? modelData.rows.pressPicture(modelData.row, index) : modelData.rows.pressButton(modelData.row, index)
}
