import QtQuick
import QtQuick.Layouts
import Quorvant.Scenario

// qmllint disable deferred-property-id

/// A press takes the country out, and the sign at its end says so. The empty place keeps the keyboard until it moves on.
Pressable {
    id: member

    required property ButtonControl modelData

    control: modelData
    isLive: modelData.acts
    focusPolicy: isLive || activeFocus ? Qt.StrongFocus : Qt.NoFocus
    padding: Theme.gap / 2
    horizontalPadding: Theme.gap / 2
    Layout.fillWidth: true
    Layout.preferredWidth: 1
    Layout.minimumHeight: Theme.target

    contentItem: RowLayout {
        spacing: Theme.gap
        visible: member.isLive

        GamePicture {
            control: member.modelData
            size: Theme.target - Theme.gap
        }
        GameLabel {
            text: member.text
            font.pixelSize: Theme.smallText
            Layout.fillWidth: true
            Accessible.ignored: true
        }
        GameLabel {
            text: "×"
            color: Theme.caption
            Layout.rightMargin: Theme.gap / 2
            Accessible.ignored: true
        }
    }
}
