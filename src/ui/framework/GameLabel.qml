import QtQuick
import Quorvant.Framework

/// A text of the screen, or any text when control is left out. No label of Qt's controls: to a screen reader those are
/// never headings.
Text {
    id: label

    property ScreenControl control
    /// How far lines stand apart; a text to read wants more than 1.
    property real spread: 1
    readonly property real lowering: Math.round(Theme.lowering * font.pixelSize)

    text: control ? control.text : ""
    visible: !control || control.visible && control.text !== ""
    color: Theme.roles[control ? control.role : 0]
    font.family: Theme.fontFamily
    font.pixelSize: Theme.bodyText
    textFormat: Text.PlainText
    lineHeight: Theme.lineHeight * spread
    topPadding: lowering
    bottomPadding: -lowering - Math.max(0, 1 - lineHeight) * Theme.roomOfLine * font.pixelSize // the last line is as high as ever
    wrapMode: Text.Wrap
    horizontalAlignment: Text.AlignLeft
    activeFocusOnTab: Theme.isSpoken && !Accessible.ignored && (text !== "" || activeFocus) // what has the focus keeps it, says Qt
    Accessible.role: Accessible.StaticText
    Accessible.name: control ? control.spoken : text
}
