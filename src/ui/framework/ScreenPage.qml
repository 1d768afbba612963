import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A page over the dimmed map: a panel with a title and a way back above whatever is put inside. What does not fit
/// scrolls.
FocusScope {
    id: page

    default property alias content: column.data
    property ScreenControl title
    property ScreenControl subtitle
    property ScreenControl icon
    property ButtonControl back
    /// In units; a narrow window gets less.
    property real panelWidth: 1060
    /// For pages with a list, which takes the rest of the height and scrolls on its own.
    property bool fills: false

    readonly property int margin: width < 700 * Theme.unit ? Theme.gap : Theme.wideSpace
    readonly property int inset: margin
    /// Where the keyboard begins.
    readonly property Item mainPart: column

    anchors.fill: parent

    function scrollUp() {
        flickable.contentY = 0;
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.dim

        // The map below shall not feel what is done here.
        MouseArea {
            anchors.fill: parent
            hoverEnabled: true
            preventStealing: true
            onWheel: wheel => wheel.accepted = true
        }
    }
    Rectangle {
        id: panel

        readonly property real fullHeight: page.height - 2 * page.margin
        readonly property real contentHeight: header.implicitHeight + column.implicitHeight + Theme.space + 2 * page.inset

        anchors.centerIn: parent
        width: Math.min(page.width - 2 * page.margin, page.panelWidth * Theme.unit)
        height: page.fills ? fullHeight : Math.min(fullHeight, contentHeight)
        color: Theme.panel
        border.color: Theme.line
        radius: Theme.radius * 1.5

        ColumnLayout {
            anchors.fill: parent
            anchors.margins: page.inset
            spacing: Theme.space

            PageHeader {
                id: header
                title: page.title
                subtitle: page.subtitle
                icon: page.icon
                back: page.back
                Layout.fillWidth: true
            }
            Flickable {
                id: flickable

                readonly property real leastHeight: 6 * Theme.target

                contentWidth: width
                contentHeight: page.fills ? Math.max(height, leastHeight) : column.implicitHeight
                boundsBehavior: Flickable.StopAtBounds
                interactive: contentHeight > height
                clip: interactive
                Layout.fillWidth: true
                Layout.fillHeight: true

                ColumnLayout {
                    id: column
                    width: flickable.width
                    height: flickable.contentHeight
                    spacing: Theme.space
                }
            }
        }
    }
}
