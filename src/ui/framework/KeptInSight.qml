import QtQuick
import Quorvant.Framework

/// A phone is turned, and all finds another place: what stood first in sight stays there. Only the player moves it.
QtObject {
    id: keeper

    required property Flickable view
    property Item first: null
    property real above: 0 // what of it is out of sight
    property real place: 0 // of the view, as the player has left it or was brought here
    readonly property real top: topOf(first)
    readonly property real high: highOf(first)

    // Without types: Qt 6.4 compiles them so that an item on its way out crashes the game.
    function topOf(item) {
        return !item || item === view.contentItem ? 0 : item.y + topOf(item.parent);
    }
    function highOf(item) {
        return item ? item.height : 0;
    }
    function within(y: real): real {
        return Math.max(view.originY, Math.min(y, view.originY + view.contentHeight - view.height));
    }
    /// A row, a card, a text: not what is too high to say what stands first.
    function partAt(item, x, y) {
        const part = item.childAt(x, y);
        return part && part.height > view.height ? partAt(part, x - part.x, y - part.y) : part;
    }
    function choose() {
        place = view.contentY;
        const x = view.width * (view.LayoutMirroring.enabled ? 7 : 1) / 8;
        let next = null;
        for (let y = place + Theme.gap * 3; !next && place > view.originY && y < place + view.height; y += Theme.gap)
            next = partAt(view.contentItem, x, y);
        above = place - topOf(next);
        first = next;
    }
    function isAt(y: real): bool {
        return Math.abs(view.contentY - y) < 1;
    }
    function keep() {
        const isPushed = view.contentY < place && view.atYEnd; // by what has become shorter
        if (!first || !isAt(place) && !isAt(within(place)) && !isPushed)
            return choose();
        place = within(top + Math.min(above, high - Theme.gap * 3));
        if (!isAt(place)) // to set it again would end a swipe
            view.contentY = place;
    }

    onViewChanged: place = view?.contentY ?? 0
    // Later: rows and texts are still finding their places.
    onTopChanged: Qt.callLater(keep) // qmllint disable type
    onHighChanged: Qt.callLater(keep) // qmllint disable type
    readonly property Connections changes: Connections {
        target: keeper.view
        function onContentYChanged() {
            keeper.keep();
        }
        function onContentHeightChanged() {
            keeper.keep();
        }
        function onHeightChanged() {
            keeper.keep();
        }
        // Another visit begins at the top.
        function onVisibleChanged() {
            if (keeper.place <= keeper.view.originY)
                keeper.first = null;
        }
    }
}
