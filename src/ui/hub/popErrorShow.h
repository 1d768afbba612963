#pragma once

#include "ui/framework/pop_up.h"

/// Tells the player why something could not be done, and leads back to where it was tried. See openMessage().
class popErrorShow : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;
    void backKey() override;

protected:
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { goBack(); }
    void goBack() override;
};
