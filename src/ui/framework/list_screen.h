#pragma once

#include "ui/framework/screen.h"

/// A full screen around a list: a picture and a title, a line below it, tabs for filters and the like, and the rows;
/// without any there can be a scene instead.
class ListScreen : public Screen {
    Q_OBJECT
    NAME_IN_QML(ListScreen)
    CONTROL(Label, emptyText)
    CONTROL(Image, gifPlayer)
    CONTROL(List, tabs)
    CONTROL(List, DataList)
public:
    using Screen::Screen;
    const char *sharedPage() const override { return "ListPage"; }

protected:
    /// The scene of a list without rows, and its sound.
    void showEmptiness(bool isEmpty);
};
