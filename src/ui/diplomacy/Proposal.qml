import QtQuick
import Quorvant.Framework

/// Who proposes, and below it what and against whom.
Column {
    id: proposal

    required property ScreenControl control

    activeFocusOnTab: Theme.isSpoken
    Accessible.role: Accessible.StaticText
    Accessible.name: control.spoken

    GameLabel {
        text: proposal.control.caption
        color: Theme.caption
        Accessible.ignored: true
        width: parent.width
    }
    GameLabel {
        text: proposal.control.figure
        font.pixelSize: Theme.titleText
        Accessible.ignored: true
        width: parent.width
    }
}
