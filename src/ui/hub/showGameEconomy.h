#pragma once

#include "rules/economy.h"
#include "ui/framework/list_screen.h"

/// What the next month will bring, and what the trade with each country is worth.
class showGameEconomy : public ListScreen {
    Q_OBJECT
    QML_NAMED_ELEMENT(GameEconomy)
    QML_UNCREATABLE("made by the game")
    CONTROL(Label, totalShowText)
    CONTROL(Label, eMoneyGetPerTurnText)
    CONTROL(Label, taxesShowText)
    CONTROL(Label, tradeShowText)
    BUTTON(Button, SelectRegion_txt, showRegionSelection())
public:
    using ListScreen::ListScreen;
    const char *sharedPage() const override { return ""; }

protected:
    void activated() override;
    void firstFrame() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override { open(To::menuSelectMain); }

private:
    void showRegionSelection();
    void calculate();
    std::string regionText(const Texts &texts) const;
    Row partnerRow(const Texts &texts, int country, int relation) const;

    bool runRegion = false; ///< the list of the selected region is there
    MonthlyBudget budget;
};
