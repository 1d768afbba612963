import QtQuick
import QtQuick.Layouts
import Quorvant.Market

/// What one supplier offers: the model, what is owned of its kind, the price and the button.
ScreenPage {
    id: page

    required property GameBuyWeaponsSupplier screen
    /// Large text on a phone: what is for sale comes within one swipe.
    readonly property bool isTiny: contentWidth < 300 * Theme.textUnit

    fills: true
    list: table

    RowLayout {
        spacing: Theme.gap * 1.5

        GamePicture {
            control: page.isTiny ? null : page.screen.weaponsSupplierImage
        }
        Column {
            Layout.fillWidth: true
            Layout.minimumHeight: 1 // a layout gives no width to what has no height
            GameLabel {
                text: page.screen.weaponsSupplierText.caption
                visible: text !== ""
                font.bold: true
                width: parent.width
            }
            GameLabel {
                text: page.screen.weaponsSupplierText.figure
                color: Theme.caption
                font.pixelSize: page.isTiny ? Theme.smallText : Theme.bodyText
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
