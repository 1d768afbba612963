import QtQuick
import QtQuick.Layouts
import Quorvant.War

/// Whom to put in command: faces, and what each is good at.
ScreenPage {
    id: page

    required property GameWarRoomGenerals screen

    GameLabel {
        control: page.screen.warCommitText_generals
        color: Theme.caption
        Layout.fillWidth: true
    }
    ColumnGrid {
        leastWidth: 290 * Theme.textUnit
        Repeater {
            model: page.screen.generals
            General {}
        }
    }
}
