import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// An option of a menu: its picture above its name.
Pressable {
    id: tile

    required property int index
    required property string title
    required property string detail
    required property int titleRole
    required property var pictures
    required property bool working
    required property string said
    required property RowList rows

    readonly property bool isNext: titleRole === 4
    readonly property color ink: isNext ? Theme.nextText : Theme.text

    text: title
    spoken: said
    enabled: working
    fill: isNext ? Theme.next : Theme.tile
    edge: isNext ? Theme.next : Theme.line
    padding: Theme.space
    onClicked: rows.press(index)

    contentItem: ColumnLayout {
        spacing: Theme.gap

        GamePicture {
            name: tile.pictures.length > 0 ? tile.pictures[0].picture : ""
            tint: tile.ink
            size: Theme.largeIcon
        }
        Item {
            visible: tile.pictures.length > 0
            Layout.fillHeight: true
        }
        GameLabel {
            text: tile.title
            color: tile.isNext ? Theme.nextText : Theme.roles[tile.titleRole]
            font.pixelSize: Theme.largeText
            Layout.fillWidth: true
            Accessible.ignored: true
        }
        GameLabel {
            text: tile.detail
            visible: text !== ""
            color: tile.isNext ? Theme.nextText : Theme.caption
            Layout.fillWidth: true
            Accessible.ignored: true
        }
    }
}
