import QtQuick
import Quorvant.Framework

/// Words and figures. Where the longest doesn't fit, all get smaller, so that none is broken.
GameLabel {
    id: words

    property int size: Theme.titleText
    property bool isBold
    /// What the longest word takes in that size.
    readonly property real leastWidth: longest.advanceWidth
    /// What it takes in one line of that size. Right to left a text needs a little more than its letters.
    readonly property real wishedWidth: Math.ceil(whole.advanceWidth) + 2

    font.bold: isBold
    font.pixelSize: width > 0 ? Math.max(size * 0.5, Math.min(size, Math.floor(size * width / longest.advanceWidth))) : size

    TextMetrics {
        id: longest
        font.family: Theme.fontFamily
        font.bold: words.isBold
        font.pixelSize: words.size
        // Thai, Chinese and Japanese may break anywhere.
        text: words.text.split(/[\s\-\/]|(?=[\u0e00-\u0e7f\u2e80-\u9fff])/).reduce((one, other) => other.length > one.length ? other : one, "")
    }
    TextMetrics {
        id: whole
        font: longest.font
        text: words.text
    }
}
