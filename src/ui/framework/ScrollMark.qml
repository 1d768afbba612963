import QtQuick
import QtQuick.Templates as T
import Quorvant.Framework

/// Shows that there is more above, below or beside, and how much. What goes on below fades out. It stands at the end of
/// what scrolls, which reaches a gap into the margin to make room for it.
T.ScrollBar {
    id: mark

    Accessible.ignored: true // a screen reader has no use for it
    z: 1
    implicitWidth: Theme.gap / 2
    implicitHeight: implicitWidth
    visible: size < 0.99 && (parent as Flickable).interactive
    minimumSize: 0.1

    contentItem: Rectangle {
        color: Theme.caption
        opacity: 0.6
        radius: width / 2
    }

    Rectangle {
        parent: mark.parent
        visible: mark.vertical && mark.visible && mark.position + mark.size < 0.99
        width: parent.width
        height: Theme.target * 0.7
        anchors.bottom: parent.bottom
        gradient: Gradient {
            GradientStop {
                position: 0
                color: Qt.rgba(Theme.panel.r, Theme.panel.g, Theme.panel.b, 0)
            }
            GradientStop {
                position: 1
                color: Theme.panel
            }
        }
    }
}
