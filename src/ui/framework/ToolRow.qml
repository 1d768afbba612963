import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// Buttons side by side, for filters and the like. They wrap where the window is narrow.
Flow {
    id: tools

    required property RowList rows

    visible: repeater.count > 0
    spacing: Theme.gap
    Layout.fillWidth: true

    Repeater {
        id: repeater
        model: tools.rows
        GameButton {
            required property int index
            required property string title
            required property int titleRole
            required property var pictures
            required property bool working
            required property string said
            required property RowList rows

            text: title
            spoken: said
            role: titleRole
            picture: pictures.length > 0 ? pictures[0].picture : ""
            enabled: working
            onClicked: rows.press(index)
        }
    }
}
