pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Start

ScreenPage {
    id: page

    required property MenuKeyboard screen

    panelWidth: 640

    Repeater {
        model: page.screen.keyboardKeys
        GameLabel {
            required property RowControl row
            control: row
            font.pixelSize: Theme.largeText
            Layout.fillWidth: true
        }
    }
}
