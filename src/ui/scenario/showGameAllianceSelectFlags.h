#pragma once

#include "ui/framework/screen.h"

/// All countries on one page. For a group it stays open: a press adds a country, another takes it out. A target is
/// chosen by one press.
class showGameAllianceSelectFlags : public Screen {
    Q_OBJECT
    NAME_IN_QML(AllianceSelectFlags)
    CONTROL(List, flags)
public:
    using Screen::Screen;

protected:
    void redraw(const Texts &texts) override;
    void goBack() override;

private:
    bool isForAlliance() const;
    bool isForTarget() const { return h.typeFlagSelect == flagFor::target; }
    Members &members();
    void showHeading(const Texts &texts);
    void flagSelection(int country);
};
