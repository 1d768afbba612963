import QtQuick
import QtQuick.Layouts
import Quorvant.War

/// What stands at each border, beside the map of them; of another country, also how it was seen.
ScreenPage {
    id: page

    required property BorderView screen

    title: screen.title
    subtitle: screen.warPeace
    icon: screen.menuIcon
    back: screen.imageBackAB
    menu: screen.imageViewTop
    panelWidth: 860
    besideMap: true
    fills: true
    list: fronts

    RowLayout {
        visible: page.screen.scene.picture !== ""
        spacing: Theme.space

        GameScene {
            control: page.screen.scene
            Layout.preferredWidth: 240 * Theme.unit
            Layout.preferredHeight: 150 * Theme.unit
        }
        GameLabel {
            control: page.screen.outcome
            font.pixelSize: Theme.largeText
            Layout.fillWidth: true
        }
    }
    GameTable {
        id: fronts
        rows: page.screen.DataList
        columns: page.screen.columns
        visible: page.screen.DataList.rowCount() > 0
    }
}
