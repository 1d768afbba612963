import QtQuick
import Quorvant.Framework

/// Many sentences, side by side as far as they fit.
ScreenPage {
    id: page

    required property OptionMenu screen

    fills: true
    list: sentences

    GameCards {
        id: sentences
        rows: page.screen.options
    }
}
