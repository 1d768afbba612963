import QtQuick
import QtQuick.Layouts
import Quorvant.Setup

/// The page of the start screen and the entries: a column of choices at the side, the world beside it.
Item {
    id: page

    required property EntryScreen screen
    readonly property bool isUpright: width < height
    readonly property int inset: width < 700 * Theme.unit ? Theme.space : Theme.wideSpace

    anchors.fill: parent

    MouseArea {
        anchors.fill: parent
        onWheel: wheel => wheel.accepted = true
    }
    // Hides the map of a game that was left.
    Rectangle {
        anchors.fill: parent
        color: Theme.tile
    }
    GamePicture {
        anchors.right: parent.right
        anchors.rightMargin: -height * 0.15
        anchors.verticalCenter: parent.verticalCenter
        name: "start_world"
        size: Math.min(page.height * 1.2, page.width)
        opacity: 0.08
    }
    Rectangle {
        id: panel

        anchors.left: parent.left
        width: page.isUpright ? parent.width : Math.min(parent.width, 420 * Theme.textUnit)
        height: parent.height
        color: Theme.panel

        Flickable {
            id: flickable

            anchors.fill: parent
            contentHeight: Math.max(height, column.implicitHeight + 2 * page.inset)
            boundsBehavior: Flickable.StopAtBounds
            interactive: contentHeight > height
            clip: interactive

            ColumnLayout {
                id: column

                x: page.inset
                y: page.inset
                width: flickable.width - 2 * page.inset
                height: flickable.contentHeight - 2 * page.inset
                spacing: Theme.space * 0.75

                GameLabel {
                    control: page.screen.title
                    font.pixelSize: Theme.hugeText
                    font.bold: true
                    Accessible.role: Accessible.Heading
                    Layout.fillWidth: true
                    Layout.bottomMargin: Theme.space
                }
                Repeater {
                    model: page.screen.choices
                    ChoiceRow {
                        Layout.fillWidth: true
                    }
                }
                GameButton {
                    control: page.screen.goBack_txt
                    role: 5
                }
                Item {
                    Layout.fillHeight: true
                }
                ToolRow {
                    rows: page.screen.BottomPanelGO
                }
                GameLabel {
                    control: page.screen.versionTxt
                    color: Theme.caption
                    font.pixelSize: Theme.smallText
                    Layout.fillWidth: true
                }
            }
        }
    }
}
