import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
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
    ListView {
        id: table

        model: page.screen.DataList
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        onContentHeightChanged: implicitHeight = Math.min(contentHeight, Screen.height)
        activeFocusOnTab: !Theme.isSpoken
        Layout.fillWidth: true
        Layout.fillHeight: true
        Accessible.role: Accessible.Table
        Accessible.name: page.screen.title.spoken
        // As in a list, beside the rows.
        Layout.leftMargin: LayoutMirroring.enabled ? -Theme.gap : 0
        Layout.rightMargin: LayoutMirroring.enabled ? 0 : -Theme.gap
        T.ScrollBar.vertical: ScrollMark {
            LayoutMirroring.enabled: false
        }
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
