pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.War

// qmllint disable deferred-property-id

/// A general with what he or she is good at. Pressing appoints; whoever leads has a sign and a word.
PressableRow {
    id: general

    horizontalPadding: Theme.gap

    contentItem: RowLayout {
        spacing: Theme.gap * 1.25

        GamePicture {
            control: general.row
            size: Math.min(Theme.portrait * 1.6, general.width / 4)
            Layout.alignment: Qt.AlignTop

            Rectangle {
                visible: general.row.chosen
                color: Theme.panel
                radius: Theme.radius * 0.7
                width: parent.width
                height: sign.implicitHeight + 4
                anchors.bottom: parent.bottom

                WholeWords {
                    id: sign
                    text: "✓\u00A0" + general.row.detail
                    color: Theme.good
                    size: Theme.smallText
                    horizontalAlignment: Text.AlignHCenter
                    width: parent.width
                    anchors.centerIn: parent
                    Accessible.ignored: true
                }
            }
        }
        Column {
            id: strengths
            Layout.fillWidth: true
            Layout.alignment: Qt.AlignTop

            GameLabel {
                text: general.text
                font.bold: true
                width: parent.width
                Accessible.ignored: true
            }
            Repeater {
                model: general.row.cells
                Strength {
                    width: strengths.width
                }
            }
        }
    }
}
