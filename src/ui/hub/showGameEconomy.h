#pragma once

#include "rules/economy.h"
#include "ui/framework/list_screen.h"

/// What the next month will bring, and what the trade with each country is worth.
class showGameEconomy : public ListScreen {
    Q_OBJECT
    NAME_IN_QML(GameEconomy)
    CONTROL(Label, eMoneyGetPerTurnText)
    CONTROL(Label, taxesShowText)
    CONTROL(Label, tradeShowText)
public:
    using ListScreen::ListScreen;
    const char *sharedPage() const override { return ""; }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override { open(To::menuSelectMain); }

private:
    void calculate();
    Row partnerRow(const Texts &texts, int country, int relation) const;

    MonthlyBudget budget;
};
