import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The page of every option menu: tiles in as many columns as their names need.
ScreenPage {
    id: page

    required property OptionMenu screen

    title: screen.menuTitle
    back: screen.ExitIcon

    GridLayout {
        id: grid

        readonly property real tileWidth: 200 * Theme.textUnit

        columns: Math.max(1, Math.min(4, Math.floor(width / tileWidth)))
        columnSpacing: Theme.space * 0.75
        rowSpacing: columnSpacing
        Layout.fillWidth: true

        Repeater {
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
