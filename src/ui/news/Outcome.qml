import QtQuick
import Quorvant.Framework

/// What happened in a sentence, and how it went for the player, with a sign that says the same as its colour.
Column {
    id: outcome

    required property ScreenControl control
    readonly property Item words: caption.visible ? caption : figure
    readonly property string sign: control.role === Role.Good ? "✓ " : control.role === Role.Danger ? "✕ " : ""

    spacing: Theme.space * 0.75

    GameLabel {
        id: caption
        text: outcome.control.caption
        visible: text !== ""
        font.pixelSize: Theme.largeText
        font.bold: true
        width: parent.width
    }
    GameLabel {
        id: figure
        text: outcome.sign + outcome.control.figure
        visible: outcome.control.figure !== ""
        color: Theme.roles[outcome.control.role]
        Accessible.name: outcome.control.figure
        font.pixelSize: Theme.largeText
        width: parent.width
    }
}
