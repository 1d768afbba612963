import QtQuick

/// A phone is turned, and a list finds other columns: what was first in sight, at least by half, stays there. Its place is
/// known only when the new rows have been drawn.
FrameAnimation {
    property Flickable view: null
    property Item first: null

    function begin(items: list<Item>) {
        const isHigher = (item, part) => item.mapToItem(view.contentItem, 0, part * item.height).y < view.contentY;
        const rows = Array.from(items).filter(item => item.height > 0);
        first = rows.length > 0 && isHigher(rows[0], 0) ? rows.find(item => !isHigher(item, 0.5)) ?? null : null;
    }
    function show() {
        if (first)
            view.contentY = Math.max(0, Math.min(first.mapToItem(view.contentItem, 0, 0).y, view.contentHeight - view.height));
    }
    onTriggered: {
        show();
        if (currentFrame > 3)
            stop();
    }
}
