pragma ComponentBehavior: Bound

import QtQuick
import QtQuick.Layouts
import Quorvant.Hub

ScreenPage {
    id: page

    required property ActionInformation screen

    panelWidth: 760
    message: lines.first ?? description // a listener has just heard the name and the price
    actions: [
        GameButton {
            control: page.screen.cancelActionShow
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        },
        GameButton {
            id: choose
            control: page.screen.sendActionShow
            Layout.fillWidth: true
            Layout.preferredWidth: 1
        }
    ]

    Item {
        implicitHeight: Math.max(Theme.target, description.implicitHeight)
        Layout.fillWidth: true

        GamePicture {
            id: picture
            control: page.screen.optionImage
            size: Theme.target
            anchors.left: parent.left
            anchors.verticalCenter: parent.verticalCenter
        }
        GameLabel {
            id: description
            control: page.screen.optionTextData
            Accessible.ignored: text === page.screen.title.text
            font.pixelSize: Theme.largeText
            font.bold: true
            anchors.left: picture.right
            anchors.right: parent.right
            anchors.leftMargin: Theme.space
            anchors.verticalCenter: parent.verticalCenter
        }
    }
    Flow {
        spacing: Theme.wideSpace
        Layout.fillWidth: true
        visible: page.screen.menuSubTitle1.visible || page.screen.menuSubTitle2.visible

        GameFigure {
            control: page.screen.menuSubTitle1
        }
        GameFigure {
            control: page.screen.menuSubTitle2
        }
    }
    GameRows {
        id: lines
        rows: page.screen.optionTextInfo
        spacing: Theme.gap
        GameLabel {
            required property RowControl row
            text: row.text
            spread: 1.15
            Accessible.ignored: text === ""
            Keys.forwardTo: choose.role === Role.Next ? [choose] : []
        }
    }
}
