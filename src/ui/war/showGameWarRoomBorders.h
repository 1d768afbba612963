#pragma once

#include "ui/war/border_view.h"

/// Where the country's own armies stand.
class showGameWarRoomBorders : public BorderView {
    Q_OBJECT
public:
    using BorderView::BorderView;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    int shownCountry() const override { return ownCountry(h).PlayerID; }
    void goBack() override { open(To::showGameWarRoom); }
    void goBackButton() override;
};
