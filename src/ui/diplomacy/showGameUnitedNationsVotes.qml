pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Diplomacy

/// The General Assembly waits: who wants what of whom, and three ways to vote, each with what it brings.
ScreenPage {
    id: page

    required property GameUnitedNationsVotes screen

    /// Large text on a phone: the title says at once what is proposed, and against whom.
    readonly property bool isTiny: width < 300 * Theme.textUnit

    title: isTiny ? screen.proposal : screen.title
    message: proposal
    // Who has no part in it, and presses on in haste, abstains: with Enter, or where the next step stood before.
    mainPart: choices.middle ?? choices
    // In sight from the start, also on a phone.
    actions: ColumnGrid {
        id: choices
        property Item middle: null
        wanted: halves.isNarrow ? 1 : 3
        rowSpacing: Theme.gap
        Repeater {
            model: page.screen.votes
            GameCard {
                required property int index
                titleSize: Theme.largeText
                Layout.row: halves.isNarrow ? [0, 2, 1][index] : 0
                Layout.column: halves.isNarrow ? 0 : index
                Component.onCompleted: if (index === 1)
                    choices.middle = this
            }
        }
    }

    SideBySide {
        id: halves

        GameScene {
            control: page.screen.gifPlayer
            // A phone needs the room for what is at stake.
            visible: !halves.isNarrow
            width: halves.half
            height: Math.min(width * 0.625, page.height * 0.48)
        }
        Column {
            width: halves.half
            spacing: Theme.space

            GameSides {
                visible: !page.isTiny
                senderImage: page.screen.SenderImage
                senderText: page.screen.SenderText
                targetImage: page.screen.TargetImage
                targetText: page.screen.TargetText
                link: page.screen.UNTypeImage
                pictureSize: Theme.portrait * (halves.isNarrow ? 1 : 1.6)
                width: parent.width
            }
            Proposal {
                id: proposal
                control: page.screen.ResultsText
                visible: !page.isTiny
                width: parent.width
            }
            GameLabel {
                text: page.screen.ResultsText.caption
                visible: page.isTiny
                width: parent.width
            }
            GameLabel {
                control: page.screen.effect
                color: Theme.caption
                spread: 1.15
                width: parent.width
            }
            Tally {
                title: page.screen.forecastTitle
                rows: page.screen.forecast
                width: parent.width
            }
        }
    }
}
