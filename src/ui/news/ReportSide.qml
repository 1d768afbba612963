import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The flag and name of one side of a report.
ColumnLayout {
    id: side

    required property ScreenControl image
    required property ScreenControl name
    property bool isAtEnd: false

    readonly property int edge: isAtEnd ? Qt.AlignRight : Qt.AlignLeft

    spacing: Theme.gap
    Layout.alignment: Qt.AlignTop
    Layout.fillWidth: true
    Layout.preferredWidth: 1

    GamePicture {
        control: side.image
        size: Theme.largeIcon * 1.2
        Layout.alignment: side.edge
    }
    GameLabel {
        text: side.name.figure
        font.pixelSize: Theme.largeText
        font.bold: true
        horizontalAlignment: side.isAtEnd ? Text.AlignRight : Text.AlignLeft
        Layout.fillWidth: true
    }
    GameLabel {
        text: side.name.caption
        visible: text !== ""
        color: Theme.caption
        font.pixelSize: Theme.smallText
        horizontalAlignment: side.isAtEnd ? Text.AlignRight : Text.AlignLeft
        Layout.fillWidth: true
    }
}
