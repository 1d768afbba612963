import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// Something to choose: a picture, what it is about in small letters, and its name.
Pressable {
    id: row

    required property int index
    required property string title
    required property string detail
    required property int titleRole
    required property var pictures
    required property string said
    required property RowList rows

    readonly property bool isNext: titleRole === 4
    readonly property color ink: isNext ? Theme.nextText : Theme.text

    text: title
    spoken: said
    fill: isNext ? Theme.next : Theme.tile
    edge: isNext ? Theme.next : Theme.line
    onClicked: rows.press(index)

    contentItem: RowLayout {
        spacing: Theme.space

        GamePicture {
            name: row.pictures.length > 0 ? row.pictures[0].picture : ""
            tint: row.ink
            size: Theme.icon * 1.25
        }
        ColumnLayout {
            spacing: 0
            GameLabel {
                text: row.detail
                visible: text !== ""
                color: row.isNext ? Theme.nextText : Theme.caption
                font.pixelSize: Theme.smallText
                Layout.fillWidth: true
                Accessible.ignored: true
            }
            GameLabel {
                text: row.title
                color: row.ink
                font.pixelSize: Theme.largeText
                font.bold: row.isNext
                Layout.fillWidth: true
                Accessible.ignored: true
            }
        }
    }
}
