import QtQuick
import QtQuick.Layouts
import Quorvant.Framework

/// A setting that is on or off. Shows its text and a switch with a sign, so that colour is not all that tells.
Pressable {
    id: toggle

    readonly property ToggleControl setting: control as ToggleControl
    readonly property bool isOn: setting !== null && setting.on

    checkable: true // a button tells assistive technology its own state, over what is said below
    checked: isOn
    Accessible.role: Accessible.CheckBox
    Accessible.checkable: true
    Accessible.checked: isOn
    Accessible.onToggleAction: clicked()

    contentItem: RowLayout {
        spacing: Theme.space

        GameLabel {
            text: toggle.text
            Layout.fillWidth: true
            Accessible.ignored: true
        }
        Rectangle {
            implicitWidth: Theme.target
            implicitHeight: Theme.target / 2
            radius: height / 2
            color: toggle.isOn ? Theme.good : Theme.line

            Rectangle {
                readonly property real rest: 3
                readonly property bool atEnd: toggle.isOn !== toggle.mirrored

                x: atEnd ? parent.width - width - rest : rest
                y: rest
                width: height
                height: parent.height - 2 * rest
                radius: height / 2
                color: Theme.text

                Behavior on x {
                    NumberAnimation {
                        duration: Theme.moving
                    }
                }
                GameLabel {
                    anchors.centerIn: parent
                    text: toggle.isOn ? "✓" : ""
                    color: Theme.nextText
                    font.pixelSize: parent.height * 0.7
                    Accessible.ignored: true
                }
            }
        }
    }
}
