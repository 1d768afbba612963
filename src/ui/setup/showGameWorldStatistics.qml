import QtQuick
import QtQuick.Layouts
import Quorvant.Setup

/// A table where there is room for its columns, else a card for each country.
ScreenPage {
    id: page

    required property GameWorldStatistics screen

    readonly property bool isWide: width > 900 * Theme.textUnit

    title: screen.title
    back: screen.backButton
    panelWidth: 1200
    fills: true

    ForcesHeader {
        columns: page.screen.columns
        visible: page.isWide
        Layout.fillWidth: true
    }
    ListView {
        id: table

        model: page.screen.DataList
        visible: page.isWide
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        onContentHeightChanged: implicitHeight = contentHeight
        activeFocusOnTab: true
        Layout.fillWidth: true
        Layout.fillHeight: true
        Accessible.role: Accessible.Table
        Accessible.name: page.screen.title.spoken
        delegate: ForcesRow {}
    }
    GameList {
        id: cards
        rows: page.screen.DataList
        visible: !page.isWide
    }
    Connections {
        target: page.screen
        function onFastScrollUp() {
            table.positionViewAtBeginning();
            cards.positionViewAtBeginning();
        }
    }
}
