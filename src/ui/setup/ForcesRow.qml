import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A country and its forces, column below column.
RowLayout {
    id: row

    required property string title
    required property string said
    required property var pictures
    required property var cells

    width: ListView.view ? ListView.view.width : 0
    spacing: Theme.gap
    Accessible.role: Accessible.Row
    Accessible.name: said

    GamePicture {
        name: row.pictures[0].picture
        Layout.preferredWidth: Theme.icon * 1.5
    }
    GameLabel {
        text: row.title
        wrapMode: Text.NoWrap
        elide: Text.ElideRight
        verticalAlignment: Text.AlignVCenter
        Layout.preferredWidth: 150 * Theme.textUnit
        Layout.preferredHeight: Theme.target * 0.75
        Accessible.ignored: true
    }
    Repeater {
        model: row.cells
        GameLabel {
            required property int index
            required property var modelData

            text: modelData.value
            color: modelData.value === "0" ? Theme.caption : Theme.text
            font.pixelSize: Theme.smallText
            // Figures line up at their ends in every language.
            horizontalAlignment: LayoutMirroring.enabled ? Text.AlignLeft : Text.AlignRight
            Layout.fillWidth: true
            Layout.preferredWidth: index < 2 ? 3 : 2
            Accessible.ignored: true
        }
    }
}
