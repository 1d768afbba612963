#pragma once

#include "ui/start/manual_save_pop_up.h"

/// Keeps the running game in place of the one kept before.
class popSaveGame : public ManualSavePopUp {
    Q_OBJECT
public:
    using ManualSavePopUp::ManualSavePopUp;

protected:
    void activated() override { begin(16); }
    void redrawQuestion(const Texts &texts) override;
    void clickYes() override;
};
