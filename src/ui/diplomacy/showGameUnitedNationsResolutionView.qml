import QtQuick
import QtQuick.Layouts
import Quorvant.Diplomacy

/// How the Assembly voted: first a board on which the votes light up, then the outcome, what follows, and the votes country
/// by country, with what each was paid.
ScreenPage {
    id: page

    required property GameUnitedNationsResolutionView screen

    message: outcome
    actions: [
        GameButton {
            control: page.screen.skipButton
            role: Role.Next
            visible: control.visible
            Layout.fillWidth: true
        },
        GameButton {
            control: page.screen.nextButton
            role: Role.Next
            visible: control.visible
            Layout.fillWidth: true
        }
    ]

    // A press on the board is enough; and who wants nothing to move sees the results at once.
    TapHandler {
        enabled: page.screen.skipButton.visible
        onTapped: page.screen.skipButton.press()
    }
    Timer {
        interval: 1
        running: Theme.rests && page.visible && page.screen.skipButton.visible
        onTriggered: page.screen.skipButton.press()
    }
    SideBySide {
        id: parts

        GameScene {
            id: scene
            control: page.screen.gifPlayer
            // On a phone the board takes its place, and on one that lies on its side the outcome.
            visible: control.picture !== "" && !(parts.isNarrow && (board.visible || !page.isUpright))
            width: parts.isNarrow ? parts.width : parts.width * 0.34
            height: Math.min(width * 0.625, page.height * (parts.isNarrow ? 0.13 : 0.4))
        }
        Column {
            width: parts.beside(scene.width)
            spacing: Theme.gap

            WholeWords {
                id: outcome
                control: page.screen.outcome
                isBold: true
                width: parent.width
            }
            Proposal {
                control: page.screen.ResultsText
                width: parent.width
            }
            GameLabel {
                control: page.screen.effect
                font.pixelSize: Theme.largeText
                width: parent.width
            }
            Tally {
                rows: page.screen.tally
                numberSize: Theme.hugeText
                width: parent.width
            }
            GameFigures {
                rows: page.screen.findings
                most: 1
                width: parent.width
            }
        }
    }
    VoteBoard {
        id: board
        rows: page.screen.board
    }
    ColumnGrid {
        leastWidth: 205 * Theme.textUnit
        columnSpacing: Theme.gap
        rowSpacing: Theme.gap
        Repeater {
            model: page.screen.DataList
            GameCard {
                titleSize: Theme.smallText
                pictureSize: Theme.portrait * 0.72
                padding: Theme.gap / 2
                horizontalPadding: Theme.gap / 2
            }
        }
    }
}
