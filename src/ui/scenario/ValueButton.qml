import QtQuick
import Quorvant.Scenario

// qmllint disable deferred-property-id

/// What is chosen, with its name small above it. A press leads to another choice.
Pressable {
    id: button

    padding: Theme.gap / 2

    contentItem: Item {
        implicitWidth: words.start + Math.ceil(Math.max(caption.implicitWidth, value.wishedWidth))
        implicitHeight: words.implicitHeight

        GamePicture {
            id: picture
            control: button.control
            tint: Theme.inks[button.role]
            size: Theme.icon * 1.5
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
        }
        Column {
            id: words

            readonly property real start: picture.visible ? picture.width + Theme.gap : 0

            width: parent.width - start
            anchors.right: parent.right
            anchors.verticalCenter: parent.verticalCenter

            GameLabel {
                id: caption
                text: button.control.caption
                visible: text !== ""
                color: Theme.caption
                font.pixelSize: Theme.smallText
                width: parent.width
                Accessible.ignored: true
            }
            WholeWords {
                id: value
                size: Theme.bodyText
                text: button.control.figure
                color: Theme.inks[button.role]
                isBold: caption.visible || button.isNext
                width: parent.width
                Accessible.ignored: true
            }
        }
    }
}
