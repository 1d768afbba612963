import QtQuick
import QtQuick.Layouts
import Quorvant.Start

/// The page of the start screen and the entries: a column of choices beside the map.
ScreenPage {
    id: page

    required property EntryScreen screen
    /// The start screen has no way back; it shows the name of the game.
    readonly property bool isStart: !screen.back.visible

    isToChoose: true
    title: isStart ? null : screen.title
    panelWidth: 420
    besideMap: true

    WholeWords {
        // Unseen, no layout gives it a width: the size of its letters would ask for itself.
        text: page.isStart ? page.screen.title.text : ""
        visible: page.isStart
        size: Theme.hugeText * 1.2
        isBold: true
        Accessible.role: Accessible.Heading
        Layout.preferredWidth: wishedWidth
        Layout.fillWidth: true
    }
    GameLabel {
        control: page.screen.motto
        color: Theme.caption
        Layout.fillWidth: true
        Layout.bottomMargin: Theme.gap
    }
    GameRows {
        rows: page.screen.choices
        GameCard {
            titleSize: Theme.largeText
        }
    }
    GameTabs {
        rows: page.screen.BottomPanelGO
        Layout.topMargin: Theme.gap
    }
    GameLabel {
        control: page.screen.versionTxt
        color: Theme.caption
        font.pixelSize: Theme.smallText
        Layout.fillWidth: true
    }
}
