import QtQuick
import Quorvant.Framework

/// Plays a sheet of pictures, cell after cell in reading order, for as long as it is seen. A name without a sheet takes
/// no room.
Item {
    id: animation

    property ScreenControl control
    property int columns: 4
    property int rows: 3
    /// Cells at the end of the last row that stay unused.
    property int skipLast: 2
    property int frameLength: 150

    readonly property int cells: rows * columns - (skipLast > 0 && skipLast <= columns ? skipLast : 0)
    readonly property real cellWidth: sheet.implicitWidth / columns
    readonly property real cellHeight: sheet.implicitHeight / rows
    readonly property real longerSide: Math.max(cellWidth, cellHeight, 1)
    property int cell: 0

    implicitWidth: 400 * Theme.unit * cellWidth / longerSide
    implicitHeight: 400 * Theme.unit * cellHeight / longerSide
    visible: sheet.status === Image.Ready && sheet.implicitWidth > 1 && cells > 0
    clip: true
    onVisibleChanged: cell = 0

    Image {
        id: sheet
        source: animation.control && animation.control.picture !== "" ? "image://pictures/" + animation.control.picture + "/" : ""
        sourceSize.height: animation.rows * 400
        width: animation.width * animation.columns
        height: animation.height * animation.rows
        x: -animation.width * (animation.cell % animation.columns)
        y: -animation.height * Math.floor(animation.cell / animation.columns)
    }
    Timer {
        interval: animation.frameLength
        repeat: true
        running: animation.visible
        onTriggered: animation.cell = (animation.cell + 1) % animation.cells
    }
}
