#pragma once

#include "ui/war/border_view.h"

/// What a drone saw at another country's borders, or how it failed.
class showGameWarRoomBordersUAV : public BorderView {
    Q_OBJECT
public:
    using BorderView::BorderView;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    int shownCountry() const override;
    void goBack() override { open(To::showGameSpyCenter); }
};
