pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Multiplayer

/// The country and how it stands, the person, who leads to a card, and what can be done.
Rectangle {
    id: player

    required property RowControl row
    readonly property ButtonControl person: row.pictures[1]
    readonly property bool isNarrow: width < 480 * Theme.textUnit

    color: row.chosen ? Theme.tileUnderPointer : Theme.tile
    border.color: row.chosen ? Theme.caption : "transparent"
    radius: Theme.radius
    implicitHeight: inside.implicitHeight + Theme.gap
    activeFocusOnTab: Theme.isSpoken
    Accessible.role: Accessible.ListItem
    Accessible.name: row.spoken

    RowLayout {
        id: inside
        x: Theme.gap / 2
        y: x
        width: parent.width - Theme.gap
        spacing: Theme.space * 0.75

        GamePicture {
            control: player.row
            size: Theme.target * 1.06
            opacity: player.row.enabled ? 1 : 0.35
        }
        Grid {
            id: names

            readonly property bool isShared: !player.isNarrow && nickname.text !== ""

            columns: player.isNarrow ? 1 : 2
            columnSpacing: inside.spacing
            verticalItemAlignment: Grid.AlignVCenter
            Layout.fillWidth: true

            RowWords {
                row: player.row
                titleSize: Theme.largeText
                width: names.width - (names.isShared ? nickname.width + names.columnSpacing : 0)
            }
            Pressable {
                id: nickname
                control: player.person
                visible: text !== ""
                role: Role.Link
                isLive: player.person.acts
                horizontalPadding: player.isNarrow ? 0 : Theme.gap
                width: Math.min(170 * Theme.textUnit, names.width)
                contentItem: RowLayout {
                    spacing: Theme.gap
                    GamePicture {
                        name: player.person.picture
                        size: Theme.icon * 0.75
                    }
                    GameLabel {
                        text: player.person.text
                        color: player.person.acts ? Theme.link : Theme.text
                        Accessible.ignored: true
                        Layout.fillWidth: true
                    }
                }
            }
        }
        Item {
            implicitWidth: player.isNarrow ? action.width : 130 * Theme.textUnit
            implicitHeight: Theme.target

            GameButton {
                id: action
                control: player.row.buttons[0] ?? null
                visible: control !== null
                anchors.right: parent.right
            }
        }
    }
}
