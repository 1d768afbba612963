import QtQuick
import Quorvant.War

/// Who stands where. The marks are the colours of the map beside it.
ScreenPage {
    id: page

    required property GameRanksAndPower screen

    tools: [screen.ownRank]
    jump: screen.jump
    panelWidth: 860
    besideMap: true
    fills: true
    list: table

    GameTable {
        id: table
        rows: page.screen.DataList
        columns: page.screen.columns
        isNumbered: true
        columnWidth: 118 * Theme.textUnit
    }
    Connections {
        target: page.screen
        function onShowRow(row: int) {
            page.showRow(row);
        }
    }
}
