import QtQuick
import QtQuick.Layouts
import Quorvant.Diplomacy

/// Everybody and how one stands with them. A portrait leads to that country's own relations, the rest to what can be done.
ScreenPage {
    id: page

    required property GameDiplomacy screen

    isToChoose: true
    tools: [screen.more]
    fills: true
    list: cards
    mainPart: cards

    GameTabs {
        rows: page.screen.tabs
    }
    GameLabel {
        control: page.screen.emptyText
        color: Theme.caption
        Layout.fillWidth: true
    }
    GameCards {
        id: cards
        rows: page.screen.DataList
        leadsOn: true
        onContentYChanged: page.screen.place = rowsAbove()
    }
    Connections {
        target: page.screen
        function onReturned(place: real, row: int) {
            cards.leaveAbove(place);
            cards.showRow(row);
            // The keyboard comes to the page after this, if a press has opened it.
            Qt.callLater(() => cards.itemAtIndex(row)?.forceActiveFocus(Qt.OtherFocusReason)); // qmllint disable type
        }
    }
}
