pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.News

/// The page of a full report: its scene and the outcome beside what each side lost, so that both are seen at once.
ScreenPage {
    id: page

    required property ReportScreen screen

    message: outcome
    actions: [
        BackButton {
            control: page.screen.imageNewsTop
            role: again.visible ? Role.Text : Role.Next
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        },
        GameButton {
            id: again
            control: page.screen.activateBtn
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
                height: Math.min(width * 0.625, 290 * Theme.unit)
            }
            Outcome {
                id: outcome
                control: page.screen.resultsText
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
                model: page.screen.losses
                LossesRow {
                    width: halves.half
                }
            }
            GameFigures {
                rows: page.screen.findings
                most: 1
                width: parent.width
            }
            Repeater {
                model: page.screen.notes
                GameLabel {
                    required property RowControl row
                    text: row.text
                    color: Theme.caption
                    width: halves.half
                }
            }
            Repeater {
                model: page.screen.advice
                GameCard {
                    width: halves.half
                }
            }
        }
    }
}
