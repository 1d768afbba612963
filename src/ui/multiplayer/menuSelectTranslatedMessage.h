#pragma once

#include "ui/framework/option_menu.h"

/// All that players can say to each other.
class menuSelectTranslatedMessage : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(opener); }

private:
    void selectedMessage(int message);
};
