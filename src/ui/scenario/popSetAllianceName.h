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
        Screen::activated();
    }
    void redrawMessage(const Texts &texts) override
    {
        title = texts[Text::name_the_alliance];
        popMessage = texts[Text::about_alliance_names];
        input = texts[Text::alliance_name];
        back = texts[Text::alliances_at_the_start];
        answerNo = texts[Text::close];
        answerYes = texts[Text::save];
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
