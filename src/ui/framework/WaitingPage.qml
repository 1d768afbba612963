import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// The page of both waiting screens.
ScreenPage {
    id: page

    required property WaitingScreen screen

    panelWidth: 480

    GameProgress {
        control: page.screen.slider
        Layout.fillWidth: true
    }
}
