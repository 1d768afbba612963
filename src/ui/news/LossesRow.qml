import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// What both sides lost of one kind: a figure at each edge, and between them what is counted.
ColumnLayout {
    id: row

    required property string title
    required property var pictures
    required property var cells

    spacing: 0
    Layout.fillWidth: true

    Rectangle {
        color: Theme.line
        implicitHeight: 1
        Layout.fillWidth: true
    }
    RowLayout {
        spacing: Theme.gap
        Layout.topMargin: Theme.gap
        Layout.bottomMargin: Theme.gap

        SideFigure {
            figure: row.cells[0]
        }
        GamePicture {
            name: row.pictures[0].picture
            tint: Theme.caption
        }
        GameLabel {
            text: row.title
            color: Theme.caption
            Accessible.ignored: true
        }
        SideFigure {
            figure: row.cells[1]
            horizontalAlignment: Text.AlignRight
        }
    }

    component SideFigure: GameLabel {
        required property var figure
        text: figure.value
        color: Theme.roles[figure.role]
        font.pixelSize: Theme.titleText
        wrapMode: Text.NoWrap
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        Accessible.name: figure.label
    }
}
