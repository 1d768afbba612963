import QtQuick
import Quorvant.War

/// What a general adds to one kind of forces.
Row {
    id: strength

    required property ButtonControl modelData

    spacing: Theme.gap

    GameLabel {
        id: bonus
        text: strength.modelData.figure
        color: Theme.good
        font.pixelSize: Theme.smallText
        horizontalAlignment: LayoutMirroring.enabled ? Text.AlignLeft : Text.AlignRight
        width: 46 * Theme.textUnit
        Accessible.ignored: true
    }
    WholeWords {
        text: strength.modelData.caption
        color: Theme.caption
        size: Theme.smallText
        width: parent.width - bonus.width - parent.spacing
        Accessible.ignored: true
    }
}
