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
        spread: 1.2
    }

    GameRows {
        rows: page.screen.sentences
        Sentence {}
    }
    ColumnLayout {
        visible: page.screen.heading.visible // an empty layout would keep its last height
        spacing: Theme.gap * 0.75

        GameLabel {
            control: page.screen.heading
            color: Theme.caption
            font.pixelSize: Theme.smallText
            Layout.fillWidth: true
        }
        GameRows {
            rows: page.screen.situation
            spacing: parent.spacing
            GameCard {
                leadsOn: true
                titleSize: Theme.bodyText
            }
        }
    }
    GameRows {
        rows: page.screen.welcome
        Sentence {}
    }
}
