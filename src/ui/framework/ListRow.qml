import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A row of a list: pictures, a title with a line below, labelled figures, buttons. The row itself can be pressable.
Pressable {
    id: row

    required property int index
    required property string title
    required property string detail
    required property int titleRole
    required property int detailRole
    required property var pictures
    required property var cells
    required property var buttons
    required property string mark
    required property string said
    required property bool pressable
    required property bool working
    required property RowList rows

    /// A narrow row puts the figures and buttons below the title.
    readonly property bool isNarrow: width < 640 * Theme.textUnit

    text: title
    spoken: said
    enabled: working
    hoverEnabled: pressable
    focusPolicy: pressable ? Qt.StrongFocus : Qt.NoFocus
    Accessible.role: pressable ? Accessible.Button : Accessible.ListItem
    onClicked: rows.press(index)

    contentItem: GridLayout {
        columnSpacing: Theme.wideSpace
        rowSpacing: Theme.gap

        RowLayout {
            spacing: Theme.space
            Layout.row: 0
            Layout.column: 0
            Layout.fillWidth: true

            Rectangle {
                visible: row.mark !== ""
                color: row.mark === "" ? "transparent" : row.mark
                radius: Theme.radius / 2
                implicitWidth: Theme.gap
                Layout.fillHeight: true
            }
            Repeater {
                model: row.pictures
                RowPart {
                    size: Theme.largeIcon
                }
            }
            ColumnLayout {
                spacing: 0
                GameLabel {
                    text: row.title
                    color: Theme.roles[row.titleRole]
                    font.pixelSize: Theme.largeText
                    Layout.fillWidth: true
                    Accessible.ignored: true
                }
                GameLabel {
                    text: row.detail
                    visible: text !== ""
                    color: Theme.roles[row.detailRole]
                    font.pixelSize: Theme.bodyText
                    Layout.fillWidth: true
                    Accessible.ignored: true
                }
            }
        }
        Flow {
            visible: row.cells.length > 0
            spacing: Theme.space
            Layout.row: row.isNarrow ? 1 : 0
            Layout.column: row.isNarrow ? 0 : 1
            Layout.columnSpan: row.isNarrow ? 2 : 1
            Layout.fillWidth: row.isNarrow
            Layout.preferredWidth: row.isNarrow ? -1 : Math.min(row.width * 0.55, row.cells.length * cellWidth)
            readonly property real cellWidth: 120 * Theme.textUnit

            Repeater {
                model: row.cells
                GameFigure {
                    required property var modelData
                    caption: modelData.label
                    value: modelData.value
                    picture: modelData.picture
                    role: modelData.role
                    alignment: LayoutMirroring.enabled ? Text.AlignLeft : Text.AlignRight
                    width: 120 * Theme.textUnit - Theme.space
                    Accessible.ignored: true
                }
            }
        }
        RowLayout {
            visible: row.buttons.length > 0
            spacing: Theme.gap
            Layout.row: 0
            Layout.column: row.isNarrow ? 1 : 2
            Repeater {
                model: row.buttons
                RowPart {}
            }
        }
    }
}
