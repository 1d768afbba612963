import QtQuick
import Quorvant.Framework

/// How something was before, and how it is now.
Flow {
    id: change

    required property ButtonControl control
    property int size: Theme.bodyText

    spacing: Theme.gap * 0.75
    Accessible.role: Accessible.StaticText
    Accessible.name: control.spoken

    Words {
        text: change.control.caption
        color: Theme.caption
    }
    Words {
        text: LayoutMirroring.enabled ? "←" : "→"
        visible: change.control.caption !== ""
        color: Theme.caption
    }
    Words {
        text: change.control.figure
        color: Theme.roles[change.control.role]
        font.bold: true
    }

    component Words: GameLabel {
        font.pixelSize: change.size
        width: Math.min(implicitWidth, change.width)
        Accessible.ignored: true
    }
}
