import QtQuick
import Quorvant.Framework

/// Many sentences, side by side as far as they fit.
ScreenPage {
    id: page

    required property OptionMenu screen

    title: screen.title
    subtitle: screen.subtitle
    back: screen.back
    fills: true
    list: sentences

    GameCards {
        id: sentences
        rows: page.screen.options
    }
}
