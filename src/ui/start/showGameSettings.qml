import QtQuick
import QtQuick.Layouts
import Quorvant.Start

ScreenPage {
    id: page

    required property GameSettings screen

    panelWidth: 760

    Repeater {
        model: [page.screen.sound, page.screen.information, page.screen.AudioDescription, page.screen.ScreenSize]
        GameToggle {
            required property ToggleControl modelData
            control: modelData
            Layout.fillWidth: true
        }
    }
    GridLayout {
        columns: width < 480 * Theme.textUnit ? 1 : 3
        columnSpacing: Theme.space
        rowSpacing: Theme.space
        Layout.fillWidth: true

        Repeater {
            model: [page.screen.LanguageRow, page.screen.GameTutorial, page.screen.Keyboard, page.screen.FixGameData, page.screen.ClearGameCache]
            GameButton {
                required property ButtonControl modelData
                control: modelData
                Layout.fillWidth: true
                Layout.preferredWidth: 1
            }
        }
    }
    GameLabel {
        control: page.screen.PlayerID_txt
        color: Theme.caption
        Layout.fillWidth: true
    }
}
