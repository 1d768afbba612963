import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Quorvant.Framework

/// A page over the dimmed map: a panel with a title and a way back above whatever is put inside. What does not fit
/// scrolls. A large panel hangs from the top, so that title and way back keep their places from page to page.
FocusScope {
    id: page

    default property alias content: column.data
    /// What the player can do here in the end: it stays in sight below the rest.
    property alias actions: footer.data
    property ScreenControl title
    property ScreenControl subtitle
    property ScreenControl icon
    property ButtonControl back
    /// In units of text; a narrow window gets less.
    property real panelWidth: 1060
    /// For pages with a list, which takes the rest of the height and scrolls on its own.
    property bool fills: false

    readonly property bool isTight: width < 700 * Theme.unit || height < 600 * Theme.unit
    readonly property int margin: width < 700 * Theme.unit ? Theme.gap : isTight ? Theme.space : Theme.wideSpace
    readonly property int inset: isTight ? Theme.space : Theme.wideSpace
    /// The height that the content can have without scrolling.
    readonly property real room: panel.fullHeight - panel.frameHeight
    /// Where the keyboard begins.
    readonly property Item mainPart: body

    anchors.fill: parent
    onVisibleChanged: if (visible && Theme.hasMotion) appearance.restart()

    function scrollUp() {
        flickable.contentY = 0;
    }

    NumberAnimation {
        id: appearance
        target: body
        property: "opacity"
        from: 0.3
        to: 1
        duration: Theme.moving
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
        readonly property real footerHeight: footer.visible ? footer.implicitHeight + Theme.space : 0
        readonly property real frameHeight: header.implicitHeight + Theme.space + footerHeight + 2 * page.inset

        anchors.horizontalCenter: parent.horizontalCenter
        y: page.panelWidth < 1000 ? (page.height - height) / 2 : page.margin
        width: Math.min(page.width - 2 * page.margin, page.panelWidth * Theme.textUnit)
        height: Math.min(fullHeight, column.implicitHeight + frameHeight)
        color: Theme.panel
        border.color: Theme.line
        radius: Theme.radius * 1.5

        PageHeader {
            id: header
            title: page.title
            subtitle: page.subtitle
            icon: page.icon
            back: page.back
            x: page.inset
            y: page.inset
            width: parent.width - 2 * page.inset
        }
        ColumnLayout {
            id: body

            anchors.fill: parent
            anchors.margins: page.inset
            anchors.topMargin: page.inset + header.implicitHeight + Theme.space
            spacing: Theme.space

            Flickable {
                id: flickable

                readonly property real leastHeight: Math.min(6 * Theme.target, column.implicitHeight)

                contentWidth: width
                contentHeight: page.fills ? Math.max(height, leastHeight) : column.implicitHeight
                boundsBehavior: Flickable.StopAtBounds
                interactive: contentHeight > height
                clip: interactive
                Layout.fillWidth: true
                Layout.fillHeight: true

                T.ScrollBar.vertical: ScrollMark {
                    parent: panel
                    x: LayoutMirroring.enabled ? Theme.gap / 2 : panel.width - width - Theme.gap / 2
                    y: body.y + flickable.y
                    height: flickable.height
                }

                ColumnLayout {
                    id: column
                    width: flickable.width
                    height: flickable.contentHeight
                    spacing: Theme.space
                }
            }
            GridLayout {
                id: footer
                columns: page.width < 400 * Theme.textUnit ? 1 : 2
                columnSpacing: Theme.space
                rowSpacing: Theme.gap
                visible: children.length > 0
                Layout.fillWidth: true
                Layout.fillHeight: false
            }
        }
    }
}
