import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

/// Sentences, and figures that line up at the end of their rows.
ScreenPage {
    id: page

    required property EnterGameMessage screen

    title: screen.popTitle
    icon: screen.menuIcon
    panelWidth: 720
    actions: GameButton {
        control: page.screen.closeButton
        role: 4
        Layout.fillWidth: true
    }

    Repeater {
        model: page.screen.optionTextInfo
        GameLabel {
            id: line

            required property string title
            required property string detail
            required property string said
            required property int titleRole
            required property int detailRole
            readonly property real room: detail === "" ? 0 : figure.width + Theme.space

            text: title
            color: Theme.roles[titleRole]
            lineHeight: 1.2
            leftPadding: LayoutMirroring.enabled ? room : 0
            rightPadding: LayoutMirroring.enabled ? 0 : room
            Layout.fillWidth: true
            Accessible.name: said

            GameLabel {
                id: figure
                text: line.detail
                color: Theme.roles[line.detailRole]
                lineHeight: line.lineHeight
                font.bold: true
                anchors.right: parent.right
                Accessible.ignored: true
            }
        }
    }
}
