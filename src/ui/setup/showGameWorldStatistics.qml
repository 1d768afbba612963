import QtQuick
import QtQuick.Layouts
import Quorvant.Setup

// Rows read the ids of this file.
// qmllint disable unqualified

/// A table where there is room for its columns, else the forces of each country with their names.
ScreenPage {
    id: page

    required property GameWorldStatistics screen
    readonly property bool isWide: width > 900 * Theme.textUnit

    panelWidth: 1200
    fills: true
    list: table

    ForcesHeader {
        columns: page.screen.columns
        visible: page.isWide
        Layout.fillWidth: true
        Layout.fillHeight: false
        Layout.minimumHeight: implicitHeight
    }
    GameList {
        id: table
        rows: page.screen.DataList
        spacing: 0
        Accessible.role: Accessible.Table
        Accessible.name: page.screen.title.spoken
        delegate: TableGround {
            id: line
            isNarrow: !page.isWide
            wide: ForcesRow {
                row: line.row
                width: line.width
            }
            narrow: NarrowTableRow {
                row: line.row
                width: line.width
            }
        }
    }
}
