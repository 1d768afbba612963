#pragma once

#include "ui/start/manual_save_pop_up.h"

/// Keeps the running game, and says so, or that it can't. Asks first where that replaces an earlier one.
class popSaveGame : public ManualSavePopUp {
    Q_OBJECT
public:
    using ManualSavePopUp::ManualSavePopUp;

protected:
    void begin() override;
    void redrawQuestion(const Texts &texts) override;
    void clickYes() override;

private:
    void keep();

    bool isKept = false;
};
