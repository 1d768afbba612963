#pragma once

#include "ui/framework/screen.h"

/// Whom to put in command: faces, and what each is good at.
class showGameWarRoomGenerals : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameWarRoomGenerals)
    CONTROL(Label, warCommitText_generals)
    CONTROL(List, generals)
public:
    using Screen::Screen;
    const Button *keyboardStart() const override { return &back; }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameWarRoom); }
    void goBackButton() override;

private:
    Row generalRow(const Texts &texts, int general);
    void selectGeneral(int general);
};
