pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Diplomacy

/// What an order has brought: its scene and the news beside all that changed on both sides.
ScreenPage {
    id: page

    required property GameDiplomacyResults screen

    message: result
    actions: [
        BackButton {
            control: page.screen.backButton
            role: again.visible ? Role.Text : Role.Next
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        },
        GameButton {
            id: again
            control: page.screen.agreeAction
            role: Role.Next
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
    ]

    SideBySide {
        id: halves

        Column {
            width: halves.half
            spacing: Theme.space * 0.75

            GameScene {
                control: page.screen.gifPlayer
                width: parent.width
                // The news below it stay in sight.
                height: Math.min(width * 0.625, halves.isNarrow ? page.height / 4 : 290 * Theme.unit)
            }
            GameLabel {
                id: result
                control: page.screen.resultText
                font.pixelSize: Theme.largeText
                font.bold: true
                width: parent.width
            }
        }
        Column {
            width: halves.half
            spacing: Theme.gap

            GameSides {
                senderImage: page.screen.SenderImage
                senderText: page.screen.SenderText
                targetImage: page.screen.TargetImage
                targetText: page.screen.TargetText
                width: parent.width
            }
            Repeater {
                model: page.screen.relations
                Column {
                    id: relation
                    required property RowControl row
                    width: halves.half
                    GameLabel {
                        text: relation.row.text
                        color: Theme.caption
                        font.pixelSize: Theme.smallText
                        width: parent.width
                    }
                    Change {
                        control: relation.row.cells[0]
                        size: Theme.largeText
                        width: parent.width
                    }
                }
            }
            Repeater {
                model: page.screen.changes
                ChangeOfBoth {
                    width: halves.half
                }
            }
            GameLabel {
                control: page.screen.othersText
                color: Theme.caption
                font.pixelSize: Theme.smallText
                width: parent.width
            }
            GameFigures {
                rows: page.screen.others
                width: parent.width
            }
        }
    }
}
