#pragma once

#include "ui/framework/list_screen.h"

/// All resolutions: those that wait for the player's vote, and how the others ended.
class showGameUnitedNationsList : public ListScreen {
    Q_OBJECT
public:
    using ListScreen::ListScreen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override;

private:
    Row rowOf(const Texts &texts, const TblUnitedNationsResolutions &resolution);
    void selectVoteOrResults(int resolution);
};
