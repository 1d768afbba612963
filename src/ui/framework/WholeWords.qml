import QtQuick
import Quorvant.Framework

/// Words and figures. Where the longest doesn't fit, all get smaller, so that none is broken.
GameLabel {
    id: words

    property int size: Theme.titleText
    property bool isBold
    readonly property font wishedFont: Qt.font({
        family: Theme.fontFamily,
        pixelSize: size,
        bold: isBold
    })
    /// What the longest word takes in that size.
    readonly property real leastWidth: Theme.measure.longestWord(text, wishedFont)
    /// What all take in one line of that size.
    readonly property real wishedWidth: Theme.measure.wholeLine(text, wishedFont)

    font.bold: isBold
    font.pixelSize: width > 0 && width < leastWidth ? Math.max(size * 0.5, Math.floor(size * width / leastWidth)) : size
}
