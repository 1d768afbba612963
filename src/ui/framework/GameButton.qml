import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A button: amber for the next step, plain words for a link or a way back, a tile for all else, with a red frame where
/// something would be lost.
Pressable {
    id: button

    property int pictureSize: Theme.icon
    readonly property color ink: role === 4 ? Theme.nextText : Theme.roles[role]
    readonly property bool isNext: role === 4
    readonly property bool isLink: role === 5 || role === 1

    fill: isNext ? Theme.next : isLink ? "transparent" : Theme.tile
    edge: isNext || isLink ? "transparent" : role === 3 ? Theme.danger : Theme.line
    leftPadding: isLink ? Theme.gap : Theme.space
    rightPadding: leftPadding

    contentItem: Item {
        implicitWidth: children[0].implicitWidth
        implicitHeight: children[0].implicitHeight

        RowLayout {
            anchors.centerIn: parent
            width: Math.min(implicitWidth, parent.width)
            spacing: Theme.gap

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
                Accessible.ignored: true
            }
        }
    }
}
