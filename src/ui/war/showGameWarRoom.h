#pragma once

#include "rules/war_orders.h"
#include "ui/framework/screen.h"

/// Whom the country fights, and an order put together from choice to choice: the operation, its target, and what both
/// sides have for it.
class showGameWarRoom : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameWarRoom)
    CONTROL(Label, warCommitText)
    CONTROL(List, views)
    CONTROL(Label, atWar)
    CONTROL(Label, troopsThere) // what the figures of the enemies count
    CONTROL(List, wars)
    CONTROL(List, order)
    CONTROL(List, forces)
    BUTTON(Button, toDiplomacy, showDiplomacy())
    BUTTON(Button, SendMission, sendWarOperation())
public:
    using Screen::Screen;
    const Button *keyboardStart() const override;

protected:
    void created() override;
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }

private:
    WarOrder chosenOrder() const;
    void forgetWhatIsGone();

    std::vector<Row> viewTabs(const Texts &texts);
    void showWars(const Texts &texts);
    Row enemyTab(const Texts &texts, int country, const BorderRow &borders);
    Row operationTile(const Texts &texts);
    Row targetTile(const Texts &texts);
    Row quantityTile(const Texts &texts);
    std::vector<Sign> opposingForces(const Texts &texts);
    void showForces(const Texts &texts);
    void showWhatIsNext(const Texts &texts);
    std::string dangerOf(const Texts &texts);
    std::string prospects(const Texts &texts);
    bool movesNobody();
    bool isInTheDark();

    void openView(int window);
    void selectTarget(int country);
    void showDiplomacy();
    void sendWarOperation();
};
