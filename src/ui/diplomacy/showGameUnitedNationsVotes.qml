pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Diplomacy

/// The General Assembly waits: who wants what of whom, and three ways to vote, each with what it brings.
ScreenPage {
    id: page

    required property GameUnitedNationsVotes screen
    /// Else what the vote changes would lie out of sight.
    readonly property bool hasRoomAbove: !halves.isNarrow && !Theme.isLow

    // In a low window the title says what is proposed, and against whom, and the first words below it what that changes.
    title: Theme.isLow ? screen.proposal : screen.title
    subtitle: hasRoomAbove ? screen.subtitle : null
    message: Theme.isLow ? null : proposal
    // Who has no part in it, and presses on in haste, abstains: with Enter, or where the next step stood before.
    mainPart: choices.middle ?? choices
    // In sight from the start, also on a phone.
    actions: ColumnGrid {
        id: choices
        property Item middle: null
        readonly property bool isOneColumn: columns === 1
        wanted: halves.isNarrow && page.isUpright ? 1 : 3
        rowSpacing: Theme.gap
        Repeater {
            model: page.screen.votes
            GameCard {
                required property int index
                titleSize: Theme.largeText
                pictureSize: Theme.icon * (Theme.isLow ? 1 : 1.25)
                Layout.row: choices.isOneColumn ? [0, 2, 1][index] : 0
                Layout.column: choices.isOneColumn ? 0 : index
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
            visible: page.hasRoomAbove
            width: halves.half
            height: Math.min(width * 0.625, page.height * 0.48)
        }
        Column {
            id: firstHalf
            visible: Theme.isLow
            width: halves.half
            spacing: Theme.space

            GameLabel {
                control: page.screen.effect
                color: Theme.caption
                font.pixelSize: Theme.smallText
                width: parent.width
            }
        }
        Column {
            id: secondHalf
            width: halves.half
            spacing: Theme.space

            GameSides {
                senderImage: page.screen.SenderImage
                senderText: page.screen.SenderText
                targetImage: page.screen.TargetImage
                targetText: page.screen.TargetText
                link: page.screen.UNTypeImage
                pictureSize: Theme.portrait * (halves.isNarrow || Theme.isLow ? 1 : 1.6)
                width: parent.width
            }
            Proposal {
                id: proposal
                control: page.screen.ResultsText
                width: parent.width
            }
            GameLabel {
                control: page.screen.effect
                visible: !Theme.isLow
                color: Theme.caption
                spread: 1.15
                width: parent.width
            }
            Tally {
                // On a phone that lies on its side it is in sight only there.
                parent: Theme.isLow && !halves.isNarrow ? firstHalf : secondHalf
                title: page.screen.forecastTitle
                rows: page.screen.forecast
                width: parent.width
            }
            GameLabel {
                control: page.screen.subtitle
                visible: !page.hasRoomAbove
                color: Theme.caption
                width: parent.width
            }
        }
    }
}
