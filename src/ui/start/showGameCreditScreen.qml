import QtQuick
import QtQuick.Layouts
import Quorvant.Start

ScreenPage {
    id: page

    required property GameCreditScreen screen

    GameLabel {
        control: page.screen.creditsText
        spread: 1.3
        LayoutMirroring.enabled: false
        Layout.fillWidth: true
    }
    Repeater {
        model: [page.screen.androidVersion, page.screen.screenMetrics, page.screen.screenDensity, page.screen.screenSize, page.screen.networkConnectivityTxt]
        GameLabel {
            required property ScreenControl modelData
            control: modelData
            color: Theme.caption
            font.pixelSize: Theme.smallText
            LayoutMirroring.enabled: false
            Layout.fillWidth: true
        }
    }
}
