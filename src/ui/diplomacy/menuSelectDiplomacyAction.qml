pragma ComponentBehavior: Bound

import QtQuick
import Quorvant.Diplomacy

/// What can be done with a country: how one stands with it at the side, the offers with their prices beside it.
ScreenPage {
    id: page

    required property DiplomacyAction screen

    SideBySide {
        id: parts

        readonly property real side: isNarrow ? width : 200 * Theme.textUnit

        Repeater {
            model: page.screen.standing
            Standing {
                isNarrow: parts.isNarrow
                width: parts.side
            }
        }
        Column {
            id: offers
            width: parts.beside(parts.side)
            spacing: Theme.gap

            Repeater {
                model: page.screen.options
                GameCard {
                    width: offers.width
                }
            }
            Caption {
                control: page.screen.giftText
            }
            Flow {
                id: gifts

                readonly property int columns: Math.max(1, Math.min(7, Math.floor(width / (92 * Theme.textUnit))))

                width: parent.width
                spacing: Theme.gap
                Repeater {
                    model: page.screen.gifts
                    Gift {
                        width: Math.floor((gifts.width + gifts.spacing) / gifts.columns) - gifts.spacing
                    }
                }
            }
            GameTabs {
                rows: page.screen.shows
                width: parent.width
            }
            Caption {
                control: page.screen.closedText
            }
            Repeater {
                model: page.screen.closed
                GameCard {
                    width: offers.width
                    titleSize: Theme.bodyText
                }
            }
        }
    }

    component Caption: GameLabel {
        color: Theme.caption
        font.pixelSize: Theme.smallText
        topPadding: Theme.gap
        width: offers.width
    }
}
