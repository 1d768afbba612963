import QtQuick
import QtQuick.Layouts
import Quorvant.War

/// Whom to put in command: faces, and what each is good at.
ScreenPage {
    id: page

    required property GameWarRoomGenerals screen

    title: screen.title
    subtitle: screen.warPeace
    icon: screen.menuIcon
    back: screen.imageBackAB
    menu: screen.imageViewTop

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
