import QtQuick
import Quorvant.Framework

/// The leader of a country, and how one stands with it.
Flow {
    id: standing

    required property RowControl row
    required property bool isNarrow

    spacing: Theme.space

    GamePicture {
        id: portrait
        control: standing.row
        size: standing.isNarrow ? Theme.portrait * 1.4 : standing.width
    }
    Column {
        width: standing.isNarrow ? standing.width - portrait.width - standing.spacing : standing.width
        spacing: Theme.gap

        WholeWords {
            text: standing.row.text
            color: Theme.roles[standing.row.titleRole]
            size: Theme.largeText
            width: parent.width
        }
        GameProgress {
            value: standing.row.share
            visible: standing.row.share >= 0
            ink: Theme.roles[standing.row.titleRole]
            width: parent.width
        }
    }
}
