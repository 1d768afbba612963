pragma ComponentBehavior: Bound

import QtQuick
import Quorvant.Framework

/// How something was before, and how it is now.
Flow {
    id: change

    required property ButtonControl control
    property int size: Theme.bodyText
    /// What it takes to stand in one line.
    readonly property real oneLine: Math.ceil(now.implicitWidth + (control.caption === "" ? 0 : before.implicitWidth + arrow.implicitWidth + 2 * spacing))

    spacing: Theme.gap * 0.75
    activeFocusOnTab: Theme.isSpoken && control.spoken !== ""
    Accessible.role: Accessible.StaticText
    Accessible.name: control.spoken

    Words {
        id: before
        text: change.control.caption
        color: Theme.caption
    }
    Words {
        id: arrow
        text: LayoutMirroring.enabled ? "←" : "→"
        visible: change.control.caption !== ""
        color: Theme.caption
    }
    Words {
        id: now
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
