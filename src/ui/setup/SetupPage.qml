import QtQuick
import QtQuick.Layouts
import Quorvant.Setup

/// The page of both setups of a game.
ScreenPage {
    id: page

    required property SetupScreen screen

    title: screen.title
    subtitle: screen.subTitleTop
    back: screen.back
    actions: GameButton {
        control: page.screen.startGame
        font.pixelSize: Theme.largeText
        Layout.fillWidth: true
    }

    /// In three columns even those of a sandbox leave room for the start below.
    readonly property bool hasManyRules: rules.count > 8

    GridLayout {
        columns: width < 560 * Theme.textUnit ? 1 : page.hasManyRules ? 3 : 2
        columnSpacing: Theme.space * 0.75
        rowSpacing: columnSpacing
        Layout.fillWidth: true

        Repeater {
            id: rules
            model: page.screen.choices
            ChoiceRow {
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.preferredWidth: 1
            }
        }
    }
    Connections {
        target: page.screen
        function onFastScrollUp() {
            page.scrollUp();
        }
    }
}
