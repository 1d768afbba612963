import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

/// How things stand, beside the map.
ScreenPage {
    id: page

    required property EnterGameMessage screen

    panelWidth: 480
    besideMap: true
    keepsHeight: true
    actions: GameButton {
        control: page.screen.closeButton
        role: Role.Next
        Layout.fillWidth: true
    }

    component Sentence: GameLabel {
        required property RowControl row
        text: row.text
        lineHeight: 1.2
        Layout.fillWidth: true
    }

    Repeater {
        model: page.screen.sentences
        Sentence {}
    }
    ColumnLayout {
        visible: page.screen.heading.visible // an empty layout would keep its last height
        spacing: Theme.gap * 0.75

        GameLabel {
            control: page.screen.heading
            color: Theme.caption
            font.pixelSize: Theme.smallText
        }
        Repeater {
            model: page.screen.situation
            GameCard {
                leadsOn: true
            }
        }
    }
    Repeater {
        model: page.screen.welcome
        Sentence {}
    }
}
