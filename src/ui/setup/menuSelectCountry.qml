import QtQuick
import QtQuick.Layouts
import Quorvant.Setup

/// All countries at once, as far as they fit.
ScreenPage {
    id: page

    required property MenuSelectCountry screen

    title: screen.menuTitle
    back: screen.ExitIcon
    fills: true

    RowLayout {
        spacing: Theme.gap

        GridView {
            id: grid

            readonly property int columns: Math.max(1, Math.floor(width / (200 * Theme.textUnit)))

            model: page.screen.options
            cellWidth: Math.floor(width / columns)
            cellHeight: 76 * Theme.textUnit
            boundsBehavior: Flickable.StopAtBounds
            clip: true
            onContentHeightChanged: implicitHeight = contentHeight
            // Tiles just outside are there already, so the arrow keys can reach them.
            cacheBuffer: Math.max(0, height)
            keyNavigationEnabled: false
            Layout.fillWidth: true
            Layout.fillHeight: true
            Accessible.role: Accessible.List

            delegate: ChoiceRow {
                readonly property GridView view: GridView.view as GridView

                width: view ? view.cellWidth - Theme.gap : 0
                height: view ? view.cellHeight - Theme.gap : 0
            }
        }
        GameButton {
            control: page.screen.ScrollIconAB
            text: grid.atYBeginning ? "▼" : "▲"
            visible: grid.contentHeight > grid.height
            Layout.alignment: Qt.AlignBottom
        }
    }
    Connections {
        target: page.screen
        function onJumped() {
            if (grid.atYBeginning)
                grid.positionViewAtEnd();
            else
                grid.positionViewAtBeginning();
        }
    }
}
