import QtQuick
import QtQuick.Layouts
import Quorvant.News

/// The page of a full report: both sides with the outcome between them, then the figures of each below its flag.
ScreenPage {
    id: page

    required property ReportScreen screen
    readonly property bool isNarrow: width < 700 * Theme.textUnit

    title: screen.Title
    subtitle: screen.subTitle
    icon: screen.menuIcon
    back: screen.imageNewsTop
    actions: [
        GameButton {
            control: page.screen.imageViewTop
            role: 5
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        },
        GameButton {
            control: page.screen.activateBtn
            role: 4
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
    ]

    GameAnimation {
        control: page.screen.gifPlayer
        Layout.alignment: Qt.AlignHCenter
    }
    RowLayout {
        spacing: Theme.wideSpace

        ReportSide {
            image: page.screen.SenderImage
            name: page.screen.SenderText
        }
        Outcome {
            control: page.screen.resultsText
            visible: !page.isNarrow && text !== ""
            Layout.preferredWidth: 3
        }
        ReportSide {
            image: page.screen.TargetImage
            name: page.screen.TargetText
            isAtEnd: true
        }
    }
    Outcome {
        control: page.screen.resultsText
        visible: page.isNarrow && text !== ""
    }
    ColumnLayout {
        spacing: 0
        Repeater {
            model: page.screen.losses
            LossesRow {}
        }
    }
    GridLayout {
        visible: findings.count > 0
        columns: Math.max(1, Math.floor(width / (220 * Theme.textUnit)))
        columnSpacing: Theme.space
        rowSpacing: Theme.space
        Layout.fillWidth: true

        Repeater {
            id: findings
            model: page.screen.findings
            GameFigure {
                required property var cells
                caption: cells[0].label
                value: cells[0].value
                picture: cells[0].picture
                Layout.fillWidth: true
                Layout.preferredWidth: 1
                Layout.alignment: Qt.AlignTop
            }
        }
    }
    Repeater {
        model: page.screen.notes
        GameLabel {
            required property string title
            text: title
            lineHeight: 1.2
            Layout.fillWidth: true
        }
    }
    Connections {
        target: page.screen
        function onFastScrollUp() {
            page.scrollUp();
        }
    }

    component Outcome: GameLabel {
        font.pixelSize: Theme.largeText
        horizontalAlignment: Text.AlignHCenter
        lineHeight: 1.2
        Layout.fillWidth: true
    }
}
