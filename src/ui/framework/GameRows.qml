import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// Rows one below the other, as many as there are now. They come and go within a place that stays: the layout of a page
/// would reach for those that are gone.
Column {
    id: place

    property alias rows: repeater.model
    default property alias delegate: repeater.delegate
    readonly property Item first: repeater.count > 0 ? repeater.itemAt(0) : null

    spacing: Theme.space
    visible: repeater.count > 0
    Layout.fillWidth: true

    Repeater {
        id: repeater
        onItemAdded: (index, item) => item.width = Qt.binding(() => place.parent.width)
    }
}
