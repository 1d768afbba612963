#pragma once

#include "ui/framework/list_screen.h"

/// Soldiers in captivity: those of others whom the player's country holds, and its own, country by country.
class showGamePoW : public ListScreen {
    Q_OBJECT
public:
    using ListScreen::ListScreen;
    const Button *keyboardStart() const override { return &menu; }
    /// One deal is made after the other.
    bool staysInPlace() const override
    {
        return opener == To::menuSelectPoWAction || opener == To::showGameDiplomacyResults;
    }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override { open(To::showGameMainScreen); }

private:
    std::vector<TblPoW> recordsOf(int view);
    Row viewTab(int view);
    void switchScreenData(int view);
    Row rowOf(const TblPoW &record, const std::vector<TblRelationsNews> &offers);
    void choose(const TblPoW &record);
};
