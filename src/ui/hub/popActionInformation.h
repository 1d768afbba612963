#pragma once

#include "ui/framework/screen.h"

/// Describes an option before the player commits to it, gives help on a page, and holds the president's elections. See
/// describe().
class popActionInformation : public Screen {
    Q_OBJECT
    NAME_IN_QML(ActionInformation)
    CONTROL(Image, optionImage)
    CONTROL(Label, optionTextData)
    CONTROL(Label, menuSubTitle1)
    CONTROL(Label, menuSubTitle2)
    CONTROL(List, optionTextInfo)
    BUTTON(Button, sendActionShow, sendAction())
    BUTTON(Button, cancelActionShow, backKey())
public:
    using Screen::Screen;

protected:
    void redraw(const Texts &texts) override;
    void goBack() override;

private:
    void resetPage();
    void showOption(const Texts &texts);
    void showTarget(const Texts &texts);
    void showElections(const Texts &texts);
    void showLines(const std::vector<std::string> &lines);

    void sendAction();
    void sendUnitedNationsAction();
    void sendWarAction();
    void sendDiplomacyAction();
    void PresidentialElections();
};
