import QtQuick
import Quorvant.Framework

/// What happened in a sentence, and how it went for the player, with a sign that says the same as its colour. A listener
/// hears both at once.
Column {
    id: outcome

    required property ScreenControl control
    readonly property string sign: control.role === Role.Good ? "✓ " : control.role === Role.Danger ? "✕ " : ""

    spacing: Theme.space * 0.75
    activeFocusOnTab: Theme.isSpoken && control.spoken !== ""
    Accessible.role: Accessible.StaticText
    Accessible.name: control.spoken

    GameLabel {
        text: outcome.control.caption
        visible: text !== ""
        font.pixelSize: Theme.largeText
        font.bold: true
        width: parent.width
        Accessible.ignored: true
    }
    GameLabel {
        text: outcome.sign + outcome.control.figure
        visible: outcome.control.figure !== ""
        color: Theme.roles[outcome.control.role]
        font.pixelSize: Theme.largeText
        width: parent.width
        Accessible.ignored: true
    }
}
