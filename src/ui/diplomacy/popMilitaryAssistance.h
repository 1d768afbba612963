#pragma once

#include "rules/diplomacy_orders.h"
#include "ui/framework/screen.h"

/// Weapons for a friend: how many of each kind, beside what both countries have. It stays open for more.
class popMilitaryAssistance : public Screen {
    Q_OBJECT
    NAME_IN_QML(MilitaryAssistance)
    CONTROL(Label, sentText) // that it was sent, or why not
    CONTROL(List, changes)   // a cell for each side: before and after
    BUTTON(Button, sendButton, SubmitData())
    Q_PROPERTY(QQmlListProperty<Input> amounts READ shownAmounts CONSTANT)
public:
    explicit popMilitaryAssistance(Game &runningGame);
    std::array<Input, std::tuple_size_v<decltype(assistanceUnits)>> units;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameDiplomacy); }

private:
    QQmlListProperty<Input> shownAmounts() { return {this, &shown}; }
    void clearAmounts();
    void tell(const std::string &words, Role role);
    void SubmitData();

    QList<Input *> shown;
};
