import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

/// How the game ended, beside the world as it is now.
ScreenPage {
    id: page

    required property GameEnd screen

    title: null // stands large below the scene
    panelWidth: 480
    besideMap: true
    message: title
    actions: [
        GameButton {
            control: page.screen.achievement
            Layout.fillWidth: true
        },
        GameButton {
            control: page.screen.NewGame_txt
            role: Role.Next
            Layout.fillWidth: true
        }
    ]

    GameScene {
        control: page.screen.gifPlayer
        implicitHeight: Math.min(page.contentWidth * 0.625, page.height * 0.34)
        Layout.fillWidth: true
    }
    ColumnLayout {
        spacing: 0

        GameLabel {
            control: page.screen.subtitle
            color: Theme.caption
            Layout.fillWidth: true
        }
        WholeWords {
            id: title
            control: page.screen.title
            size: Theme.hugeText
            isBold: true
            Accessible.role: Accessible.Heading
            Layout.preferredWidth: wishedWidth
            Layout.fillWidth: true
        }
        GameLabel {
            control: page.screen.endText1
            font.pixelSize: Theme.largeText
            Layout.fillWidth: true
        }
    }
    GameFigures {
        rows: page.screen.figures
        most: 1
    }
}
