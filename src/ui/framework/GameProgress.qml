import QtQuick
import QtQuick.Templates as T
import Quorvant.Framework

/// How far the work has come.
T.ProgressBar {
    id: bar

    required property ProgressControl control

    to: control.most
    value: control.value
    visible: control.visible
    implicitWidth: Theme.target * 6
    implicitHeight: Theme.gap
    Accessible.name: control.spoken

    background: Rectangle {
        color: Theme.tile
        radius: height / 2
    }
    contentItem: Item {
        Rectangle {
            x: bar.mirrored ? parent.width - width : 0
            width: bar.visualPosition * parent.width
            height: parent.height
            radius: height / 2
            color: Theme.next

            Behavior on width {
                NumberAnimation {
                    duration: Theme.moving
                }
            }
        }
    }
}
