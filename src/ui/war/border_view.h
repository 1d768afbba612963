#pragma once

#include "ui/framework/screen.h"

/// What a country has at each of its fronts, beside the map of them.
class BorderView : public Screen {
    Q_OBJECT
    NAME_IN_QML(BorderView)
    CONTROL(Image, scene)
    CONTROL(Label, outcome)
    CONTROL(List, columns)
    CONTROL(List, DataList)
public:
    using Screen::Screen;
    const char *sharedPage() const override { return "BorderPage"; }

protected:
    void redraw(const Texts &texts) override;
    /// Whose fronts they are; 0 when nobody could see them.
    virtual int shownCountry() const = 0;
};
