import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A picture by its name: a flag as it is, an icon in one colour. Without a name it takes no room. What it shows is said by
/// the words beside it.
Image {
    property ScreenControl control
    property string name: control ? control.picture : ""
    property color tint: Theme.text
    property int size: Theme.icon
    readonly property real shape: implicitHeight > 0 ? implicitWidth / implicitHeight : 1

    source: name === "" ? "" : "image://pictures/" + name + "/" + tint.toString().slice(1)
    visible: (!control || control.visible) && status === Image.Ready
    sourceSize.height: size * Screen.devicePixelRatio
    width: size * shape
    height: size
    Layout.preferredWidth: size * shape
    Layout.preferredHeight: size
}
