#pragma once

#include "rules/spy.h"
#include "ui/war/border_view.h"

/// What a drone saw at another country's borders, or how it failed.
class showGameWarRoomBordersUAV : public BorderView {
    Q_OBJECT
public:
    using BorderView::BorderView;
    void tell(const SpyReport &newReport) { report = newReport; }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    int shownCountry() const override;
    void goBack() override { open(To::showGameSpyCenter); }

private:
    SpyReport report;
};
