import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The head of a page: a picture, its title with a line below, and the way back.
RowLayout {
    id: header

    property ScreenControl title
    property ScreenControl subtitle
    property ScreenControl icon
    property ButtonControl back

    spacing: Theme.space

    GamePicture {
        control: header.icon
        size: Theme.largeIcon
    }
    ColumnLayout {
        spacing: 0
        GameLabel {
            control: header.title
            font.pixelSize: Theme.titleText
            font.bold: true
            Layout.fillWidth: true
            Accessible.role: Accessible.Heading
        }
        GameLabel {
            control: header.subtitle
            visible: header.subtitle !== null && text !== ""
            color: Theme.caption
            Layout.fillWidth: true
        }
    }
    GameButton {
        control: header.back
        visible: header.back !== null && header.back.visible
        role: 5
        Layout.alignment: Qt.AlignTop
    }
}
