import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A button: amber for the next step, plain words for a link or a way back, a tile for all else.
Pressable {
    id: button

    property int pictureSize: Theme.icon
    readonly property color ink: role === 4 ? Theme.nextText : Theme.roles[role]
    readonly property bool isNext: role === 4
    readonly property bool isLink: role === 5

    fill: isNext ? Theme.next : isLink ? "transparent" : Theme.tile
    edge: isNext || isLink ? "transparent" : Theme.line

    contentItem: RowLayout {
        spacing: Theme.gap

        Item {
            Layout.fillWidth: true
        }
        GamePicture {
            name: button.picture
            tint: button.ink
            size: button.pictureSize
        }
        GameLabel {
            text: button.text
            visible: text !== ""
            color: button.ink
            font.pixelSize: button.font.pixelSize
            font.bold: button.isNext
            horizontalAlignment: Text.AlignHCenter
            Layout.fillWidth: true
            Layout.maximumWidth: implicitWidth
            Accessible.ignored: true
        }
        Item {
            Layout.fillWidth: true
        }
    }
}
