import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The page of every option menu: tiles as large as the page allows, in as many columns as leave the fewest gaps.
ScreenPage {
    id: page

    required property OptionMenu screen

    title: screen.menuTitle
    back: screen.ExitIcon

    function columnsFor(options: int, most: int): int {
        let best = 1;
        let least = Infinity;
        for (let columns = 1; columns <= most; ++columns) {
            const rows = Math.ceil(options / columns);
            const cost = rows + rows * columns - options;
            if (cost <= least) {
                least = cost;
                best = columns;
            }
        }
        return best;
    }

    GridLayout {
        columns: page.columnsFor(tiles.count, Math.max(1, Math.floor((width + columnSpacing) / (180 * Theme.textUnit))))
        columnSpacing: Theme.space * 0.75
        rowSpacing: columnSpacing
        Layout.fillWidth: true
        Layout.preferredHeight: Math.max(implicitHeight, Math.min(page.room, implicitHeight * 1.3))

        Repeater {
            id: tiles
            model: page.screen.options
            OptionTile {
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.preferredWidth: 1
            }
        }
    }
    Connections {
        target: page.screen
        function onFastScrollUp() {
            page.scrollUp();
        }
    }
}
