import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A country and its forces, column below column.
RowLayout {
    id: line

    required property RowControl row

    spacing: Theme.gap

    GamePicture {
        control: line.row
        Layout.preferredWidth: Theme.icon * 1.5
    }
    GameLabel {
        text: line.row.text
        wrapMode: Text.NoWrap
        elide: Text.ElideRight
        verticalAlignment: Text.AlignVCenter
        Layout.preferredWidth: 150 * Theme.textUnit
        Layout.preferredHeight: Theme.target * 0.75
        Accessible.ignored: true
    }
    Repeater {
        model: line.row.cells
        GameLabel {
            required property int index
            required property ButtonControl modelData

            text: modelData.figure
            color: modelData.figure === "0" ? Theme.caption : Theme.text
            font.pixelSize: Theme.smallText
            // Figures line up at their ends in every language.
            horizontalAlignment: LayoutMirroring.enabled ? Text.AlignLeft : Text.AlignRight
            Layout.fillWidth: true
            Layout.preferredWidth: index < 2 ? 3 : 2
            Accessible.ignored: true
        }
    }
}
