import QtQuick
import Quorvant.Framework

/// Marks the control that the keyboard works on.
Rectangle {
    anchors.fill: parent
    anchors.margins: -2
    color: "transparent"
    border.color: Theme.next
    border.width: 2
    radius: Theme.radius + 2
}
