#pragma once

#include "ui/framework/pop_up.h"

/// Names the alliance that is being edited.
class popSetAllianceName : public PopUp {
    Q_OBJECT
public:
    explicit popSetAllianceName(Game &runningGame) : PopUp(runningGame)
    {
        input.show();
        input.setLongest(30);
    }

protected:
    void activated() override
    {
        input.setValue("");
        updateScreenLanguage();
    }
    void redrawMessage(const Texts &texts) override
    {
        title = texts[Text::GAMEUPDATE1529];
        popMessage = texts[Text::GAMEUPDATE1530];
        input = texts[Text::GAMEUPDATE1521];
        back = texts[Text::GAMEUPDATE1517];
        answerNo = texts[Text::close];
        answerYes = texts[Text::GAMEUPDATE1275];
    }
    void clickYes() override
    {
        // Commas part the values of a kept scenario.
        std::string &name = h.alliance[h.allianceSetup].name = input.value();
        std::erase(name, ',');
        goBack();
    }
    void goBack() override { open(To::showGameAllianceMain); }
};
