import QtQuick
import QtQuick.Layouts
import Quorvant.Market

/// What one supplier offers: the model, what is owned of its kind, the price and the button.
ScreenPage {
    id: page

    required property GameBuyWeaponsSupplier screen

    fills: true
    list: table

    RowLayout {
        spacing: Theme.gap * 1.5

        GamePicture {
            control: page.screen.weaponsSupplierImage
        }
        Column {
            Layout.fillWidth: true
            GameLabel {
                text: page.screen.weaponsSupplierText.caption
                visible: text !== ""
                font.bold: true
                width: parent.width
            }
            GameLabel {
                text: page.screen.weaponsSupplierText.figure
                color: Theme.caption
                width: parent.width
            }
        }
    }
    GameTable {
        id: table
        rows: page.screen.offers
        columns: page.screen.columns
        columnWidth: 140 * Theme.textUnit
    }
}
