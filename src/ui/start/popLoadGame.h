#pragma once

#include "ui/start/manual_save_pop_up.h"

/// Goes back to the game that was kept.
class popLoadGame : public ManualSavePopUp {
    Q_OBJECT
public:
    using ManualSavePopUp::ManualSavePopUp;

protected:
    void redrawQuestion(const Texts &texts) override;
    void clickYes() override;
    void goBack() override;
};
