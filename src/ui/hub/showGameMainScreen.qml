pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

/// A bar at the top and the next step at the bottom; the map between them stays free for the player's hand.
FocusScope {
    id: page

    required property GameMainScreen screen
    readonly property bool isNarrow: width < 940 * Theme.textUnit
    /// Large text on a low window: the bar leaves room for the map.
    readonly property bool isLow: isNarrow && height < width
    /// Large text on a phone: the same.
    readonly property bool isTiny: width < 300 * Theme.textUnit
    /// Large text on a phone that lies on its side: words without their pictures, and in fewer lines.
    readonly property bool isFlat: isLow && height < 250 * Theme.textUnit

    anchors.fill: parent

    Rectangle {
        width: page.width
        height: bar.implicitHeight + 2 * Theme.gap
        color: Theme.panel

        GridLayout {
            id: bar
            anchors.fill: parent
            anchors.margins: Theme.gap
            anchors.leftMargin: Theme.space
            anchors.rightMargin: Theme.space
            columnSpacing: Theme.wideSpace
            rowSpacing: Theme.gap

            RowLayout {
                spacing: Theme.space

                GamePicture {
                    control: page.isFlat ? null : page.screen.icon
                    size: Theme.largeIcon
                }
                GridLayout {
                    columns: page.isFlat ? 3 : 1
                    columnSpacing: Theme.space
                    rowSpacing: 0
                    WholeWords {
                        control: page.screen.mCountry
                        size: Theme.largeText
                        isBold: true
                        Layout.preferredWidth: wishedWidth
                        // A long name takes a second line, not the place of the menu.
                        Layout.fillWidth: page.isNarrow
                    }
                    GameLabel {
                        control: page.screen.mFallen
                    }
                    GridLayout {
                        columns: page.width < 300 * Theme.textUnit ? 1 : 2
                        columnSpacing: Theme.space
                        rowSpacing: 0

                        GameLabel {
                            text: page.screen.mTurn.figure
                            color: Theme.caption
                            Accessible.name: page.screen.mTurn.spoken
                        }
                        GameLabel {
                            control: page.screen.mTimeLeft
                        }
                    }
                }
            }
            ColumnGrid {
                wanted: page.isTiny ? 1 : page.width < 700 * Theme.textUnit && !page.isLow ? 2 : 4
                columnSpacing: Theme.space
                rowSpacing: page.isTiny ? 0 : Theme.gap
                Layout.maximumWidth: bar.width
                Layout.row: page.isNarrow ? 1 : 0
                Layout.column: page.isNarrow ? 0 : 1
                Layout.columnSpan: page.isNarrow ? 2 : 1

                Repeater {
                    model: [page.screen.mMoney, page.screen.mCivilian, page.screen.mRebels, page.screen.mLand]
                    GameFigure {
                        required property ScreenControl modelData
                        control: modelData
                        hasPicture: !page.isFlat
                        isFlat: page.isTiny
                        valueSize: page.isLow || page.isTiny ? Theme.smallText : Theme.largeText
                        Layout.fillWidth: true
                    }
                }
            }
            GameButton {
                control: page.screen.mLeaderImage
                text: page.width < 1200 * Theme.textUnit ? "" : control.text
                Layout.row: 0
                Layout.column: page.isNarrow ? 1 : 2
                Layout.alignment: Qt.AlignRight
            }
        }
    }
    Column {
        spacing: Theme.space
        anchors.right: parent.right
        anchors.bottom: passTurn.top
        anchors.margins: Theme.space

        Repeater {
            model: [page.screen.mOffer, page.screen.mVote]
            GameButton {
                required property ButtonControl modelData
                control: modelData
                font.pixelSize: Theme.largeText
                width: Math.min(implicitWidth, page.width - 2 * Theme.space)
                anchors.right: parent?.right
            }
        }
    }
    GameButton {
        id: passTurn
        control: page.screen.mPassTurn
        font.pixelSize: Theme.largeText
        width: Math.min(implicitWidth, page.width - 2 * Theme.space)
        anchors.right: parent.right
        anchors.bottom: parent.bottom
        anchors.margins: Theme.space
    }
    Rectangle {
        anchors.fill: parent
        color: Theme.panel
        visible: page.screen.Splash.visible

        GamePicture {
            name: page.screen.Splash.picture
            size: Theme.target * 3
            anchors.centerIn: parent
        }
    }
}
