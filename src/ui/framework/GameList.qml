import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Quorvant.Framework

/// The rows of a list, scrolling on their own.
ListView {
    required property RowList rows

    model: rows
    spacing: Theme.gap
    boundsBehavior: Flickable.StopAtBounds
    clip: true
    // More than any window shows would only build rows that nobody sees.
    onContentHeightChanged: implicitHeight = Math.min(contentHeight, 40 * Theme.target)
    // Rows just outside are there already, so the arrow keys can reach them.
    cacheBuffer: Math.max(0, height)
    keyNavigationEnabled: false
    Layout.fillWidth: true
    Layout.fillHeight: true
    Layout.minimumHeight: Math.min(contentHeight, Theme.target * 4)
    Accessible.role: Accessible.List

    T.ScrollBar.vertical: ScrollMark {}
    delegate: ListRow {
        width: ListView.view ? ListView.view.width : 0
    }
}
