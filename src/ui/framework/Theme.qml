pragma Singleton
import QtQuick

/// Colours, sizes and distances. Sizes grow with the player's system font and, gently, with the window.
QtObject {
    /// Set by the window: its shorter side, and the pixels of the system's font.
    property real windowSize: 720
    property real fontSize: 12
    /// While the screen reader is on, the keyboard reaches texts too.
    property bool isSpoken: false
    /// Whether the player's desktop wants things to move.
    property bool hasMotion: false
    /// Milliseconds that a movement takes.
    readonly property int moving: hasMotion ? 140 : 0

    readonly property color panel: "#f00f1a26"
    readonly property color tile: "#17273a"
    readonly property color tileUnderPointer: "#21354c"
    readonly property color line: "#2c4058"
    readonly property color text: "#f3eee1"
    readonly property color caption: "#9db0c4"
    readonly property color good: "#74d09a"
    readonly property color danger: "#ee6a55"
    readonly property color next: "#f2b84b"
    readonly property color link: "#62b6e8"
    readonly property color nextText: "#1c1608"
    readonly property color dim: "#a6081018"

    readonly property list<color> roles: [text, caption, good, danger, next, link]

    /// Everything that is not text is sized in these units.
    readonly property real unit: Math.max(1, Math.min(2, windowSize / 720))
    readonly property real textUnit: unit * fontSize / 12

    readonly property int smallText: 14 * textUnit
    readonly property int bodyText: 16 * textUnit
    readonly property int largeText: 19 * textUnit
    readonly property int titleText: 24 * textUnit
    readonly property int hugeText: 34 * textUnit

    readonly property int gap: 8 * unit
    readonly property int space: 16 * unit
    readonly property int wideSpace: 32 * unit
    /// The least height and width of what a finger shall hit.
    readonly property int target: 48 * unit
    readonly property int radius: 8 * unit
    /// Pictures grow with the text beside them, but less.
    readonly property int icon: 12 * (unit + textUnit)
    readonly property int largeIcon: 20 * (unit + textUnit)
}
