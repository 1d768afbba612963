import QtQuick
import Quorvant.Diplomacy

/// Who offers what, and the answers. They stay in sight.
DealPage {
    id: page

    actions: GameRows {
        rows: page.screen.answers
        CardButtons {}
    }
}
