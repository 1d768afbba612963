import QtQuick
import Quorvant.Framework

/// Words and figures. Where the longest doesn't fit, all get smaller, so that none is broken.
GameLabel {
    id: words

    property int size: Theme.titleText
    property bool isBold
    /// Urdu, Hindi and Bengali words need more room than their letters take, else the line breaks within them.
    readonly property real spare: /[\u0600-\u06ff\u0900-\u0dff]/.test(text) ? 0.6 * size : 0
    /// What the longest word takes in that size. Thai, Chinese and Japanese may break anywhere.
    readonly property real leastWidth: spare + longestOf(text.split(/[ \n\-\/]|(?=[\u0e00-\u0e7f\u2e80-\u9fff])/), metrics.font)
    /// What it takes in one line of that size. Right to left a text needs a little more than its letters.
    readonly property real wishedWidth: Math.ceil(longestOf([text], metrics.font) + spare) + 2

    font.bold: isBold
    font.pixelSize: width > 0 ? Math.max(size * 0.5, Math.min(size, Math.floor(size * width / leastWidth))) : size

    /// Whoever names the font measures again when it changes.
    function longestOf(texts: list<string>, font: font): real {
        return Math.max(...texts.map(one => metrics.advanceWidth(one)));
    }

    FontMetrics {
        id: metrics
        font.family: Theme.fontFamily
        font.bold: words.isBold
        font.pixelSize: words.size
    }
}
