import QtQuick
import Quorvant.Scenario

/// All countries on one page.
ScreenPage {
    id: page

    required property AllianceSelectFlags screen


    ColumnGrid {
        leastWidth: 89 * Theme.textUnit
        columnSpacing: Theme.gap
        rowSpacing: Theme.gap

        Repeater {
            model: page.screen.flags
            IconTile {
                id: tile

                titleSize: Theme.smallText * 0.93
                iconSize: Theme.icon * 1.4
                padding: Theme.gap
                horizontalPadding: Theme.gap / 2

                GameLabel {
                    text: "✓"
                    visible: tile.row.chosen
                    color: Theme.good
                    font.pixelSize: Theme.titleText
                    font.bold: true
                    anchors.top: parent.top
                    anchors.right: parent.right
                    anchors.margins: Theme.gap / 2
                    Accessible.ignored: true
                }
            }
        }
    }
}
