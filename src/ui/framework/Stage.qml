import QtQuick
import Quorvant.Framework

/// What fills the window: the map, and above it the page of the active screen.
StageItem {
    id: stage

    readonly property Item mapLayer: mapLayer
    readonly property Item pageLayer: pageLayer
    /// Marks the control that the keyboard works on.
    readonly property Item focusFrame: focusFrame

    LayoutMirroring.enabled: stage.runsRightToLeft
    LayoutMirroring.childrenInherit: true

    Component.onCompleted: {
        Theme.windowSize = Qt.binding(() => Math.min(stage.width, stage.height));
        Theme.windowHeight = Qt.binding(() => stage.height);
        Theme.fontSize = stage.fontSize;
        Theme.fontFamily = Qt.binding(() => stage.fontFamily);
        Theme.isSpoken = Qt.binding(() => stage.isSpoken);
        Theme.pointerRests = Qt.binding(() => stage.pointerRests);
        Theme.hasMotion = Qt.binding(() => stage.hasMotion);
        Theme.rests = Qt.binding(() => stage.rests);
    }

    Rectangle {
        anchors.fill: parent
        color: "#10212d"
    }
    Item {
        id: mapLayer
        anchors.fill: parent
    }
    Item {
        id: pageLayer
        anchors.fill: parent
    }
    Rectangle {
        id: focusFrame
        visible: false
        color: "transparent"
        border.color: Theme.next
        border.width: 3
        radius: Theme.radius + 5

        // Parts it from what is gold itself.
        Rectangle {
            anchors.fill: parent
            anchors.margins: 3
            color: "transparent"
            border.color: Theme.nextText
            border.width: 2
            radius: Theme.radius + 2
        }
    }
}
