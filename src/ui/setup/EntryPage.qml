import QtQuick
import QtQuick.Layouts
import Quorvant.Setup

/// The page of the start screen and the entries: a column of choices at the side of the map, or below it where the
/// window is upright.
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
    Rectangle {
        anchors.fill: parent
        color: Theme.dim
        opacity: 0.5
    }
    Rectangle {
        id: panel

        readonly property real contentHeight: column.implicitHeight + 2 * page.inset

        anchors.left: parent.left
        anchors.bottom: parent.bottom
        width: page.isUpright ? parent.width : Math.min(parent.width, 420 * Theme.textUnit)
        height: page.isUpright ? Math.min(parent.height, contentHeight) : parent.height
        color: Theme.panel

        Flickable {
            id: flickable

            anchors.fill: parent
            contentHeight: Math.max(height, panel.contentHeight)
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
