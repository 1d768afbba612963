import QtQuick
import Quorvant.Framework

/// Who proposes, and below it what and against whom.
Column {
    id: proposal

    required property ScreenControl control

    GameLabel {
        text: proposal.control.caption
        color: Theme.caption
        width: parent.width
    }
    GameLabel {
        text: proposal.control.figure
        font.pixelSize: Theme.titleText
        width: parent.width
    }
}
