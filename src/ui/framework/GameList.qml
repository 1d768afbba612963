import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The rows of a list, scrolling on their own.
ListView {
    required property RowList rows

    model: rows
    spacing: Theme.gap
    boundsBehavior: Flickable.StopAtBounds
    clip: true
    // Rows just outside are there already, so the arrow keys can reach them.
    cacheBuffer: height
    keyNavigationEnabled: false
    Layout.fillWidth: true
    Layout.fillHeight: true
    Layout.minimumHeight: Math.min(contentHeight, Theme.target * 4)
    Accessible.role: Accessible.List

    delegate: ListRow {
        width: ListView.view ? ListView.view.width : 0
    }
}
