import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

ScreenPage {
    id: page

    required property GameEconomy screen

    title: screen.title
    subtitle: screen.subtitle
    icon: screen.menuIcon
    back: screen.backButton
    fills: true

    Flow {
        spacing: Theme.space
        Layout.fillWidth: true

        Repeater {
            model: [page.screen.totalShowText, page.screen.eMoneyGetPerTurnText, page.screen.taxesShowText, page.screen.tradeShowText]
            GameFigure {
                required property ScreenControl modelData
                control: modelData
                width: 200 * Theme.textUnit
            }
        }
    }
    GameButton {
        control: page.screen.SelectRegion_txt
    }
    GameList {
        id: list
        rows: page.screen.DataList
    }
    Connections {
        target: page.screen
        function onFastScrollUp() {
            list.positionViewAtBeginning();
        }
    }
}
