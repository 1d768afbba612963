pragma ComponentBehavior: Bound

import QtQuick
import Quorvant.Framework

/// Votes as parts of one bar, with their names and numbers above.
Column {
    id: tally

    required property RowList rows
    property ScreenControl title: null
    property int numberSize: Theme.titleText

    visible: parts.count > 0
    spacing: Theme.gap / 2

    GameLabel {
        control: tally.title
        visible: control !== null
        color: Theme.caption
        font.pixelSize: Theme.smallText
        width: parent.width
    }
    Flow {
        spacing: Theme.wideSpace
        width: parent.width
        Repeater {
            model: tally.rows
            GameFigure {
                required property RowControl row
                visible: row.text !== ""
                caption: row.text
                value: row.detail
                role: row.titleRole
                valueSize: tally.numberSize
            }
        }
    }
    Row {
        id: bar
        spacing: 2 * Theme.unit
        width: parent.width
        Repeater {
            id: parts
            model: tally.rows
            Rectangle {
                required property RowControl row
                visible: row.share > 0
                width: (tally.width - 3 * bar.spacing) * row.share
                height: 8 * Theme.unit
                radius: height / 2
                color: row.text === "" ? Theme.tile : Theme.roles[row.titleRole]
            }
        }
    }
}
