import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A value with its name small above it, and a picture before both if there is one. Takes a text of the screen in the
/// form "name, line break, value".
RowLayout {
    id: figure

    property ScreenControl control
    property string caption: control ? control.caption : ""
    property string value: control ? control.figure : ""
    property string picture: control ? control.picture : ""
    property int role: control ? control.role : 0
    property int alignment: Text.AlignLeft

    visible: !control || control.visible
    spacing: Theme.gap
    activeFocusOnTab: Theme.isSpoken
    Accessible.role: Accessible.StaticText
    Accessible.name: control ? control.spoken : caption + ": " + value

    GamePicture {
        name: figure.picture
        tint: Theme.caption
        Layout.preferredWidth: Theme.icon
        Layout.preferredHeight: Theme.icon
    }
    ColumnLayout {
        spacing: 0
        GameLabel {
            text: figure.caption
            visible: text !== ""
            color: Theme.caption
            font.pixelSize: Theme.smallText
            horizontalAlignment: figure.alignment
            Layout.fillWidth: true
            Accessible.ignored: true
        }
        GameLabel {
            text: figure.value
            color: Theme.roles[figure.role]
            font.pixelSize: Theme.largeText
            horizontalAlignment: figure.alignment
            Layout.fillWidth: true
            Accessible.ignored: true
        }
    }
}
