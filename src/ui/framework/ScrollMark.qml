import QtQuick
import QtQuick.Templates as T
import Quorvant.Framework

/// Shows that there is more above or below, and how much.
T.ScrollBar {
    implicitWidth: Theme.gap / 2
    visible: size < 0.99
    minimumSize: 0.1

    contentItem: Rectangle {
        color: Theme.caption
        opacity: 0.6
        radius: width / 2
    }
}
