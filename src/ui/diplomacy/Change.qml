pragma ComponentBehavior: Bound

import QtQuick
import Quorvant.Framework

/// How something was before, and how it is now.
Flow {
    id: change

    required property ButtonControl control
    property int size: Theme.bodyText
    /// What it takes to stand in one line.
    readonly property real oneLine: now.wishedWidth + (control.caption === "" ? 0 : before.wishedWidth + arrow.wishedWidth + 2 * spacing)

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
        isBold: true
    }

    component Words: WholeWords {
        size: change.size
        width: Math.min(wishedWidth, change.width)
        Accessible.ignored: true
    }
}
