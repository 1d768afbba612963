import QtQuick
import QtQuick.Layouts
import Quorvant.Setup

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
        delegate: page.isWide ? wide : narrow
    }
    Component {
        id: wide
        ForcesRow {}
    }
    Component {
        id: narrow
        NarrowTableRow {
            isNumbered: false
        }
    }
}
