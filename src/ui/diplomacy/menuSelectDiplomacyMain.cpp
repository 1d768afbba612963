#include "ui/diplomacy/menuSelectDiplomacyMain.h"

#include "rules/diplomacy_orders.h"
#include "state/names.h"
#include "ui/diplomacy/showGameDiplomacyResults.h"

#include <utility>

void menuSelectDiplomacyMain::activated()
{
    h.callDiplomacyAction = false;
    OptionMenu::activated();
}

void menuSelectDiplomacyMain::check()
{
    if (isActive() && std::exchange(h.callDiplomacyAction, false))
        declareWars(h.optionInformationType);
}

void menuSelectDiplomacyMain::redrawOptions(const Texts &texts)
{
    h.getPlayingCountryData();
    menuTitle = texts[Text::relations];
    ExitIcon = texts[Text::relations];
    const auto filter = [this](const std::string &title, const char *picture, int diplomacyTypeShow) {
        return Row{.title = title, .pictures = {{.picture = picture}}, .press = [this, diplomacyTypeShow] {
                       showFiltered(diplomacyTypeShow);
                   }};
    };
    options.setRows({filter(texts[Text::MULTIPL199] + " " + texts[Text::GAMEUPDATE1263], "relations_show_status", 0),
                     filter(texts[Text::GAMEDETX899], "relations_show_wars", 3),
                     filter(texts[Text::GAMEDETX898], "relations_show_alliances", 4),
                     filter(texts[Text::GAMEUPDATE1258], "world_icon", 5), warOption(texts, action::warOnNeighbours),
                     warOption(texts, action::warOnEverybody)});
}

Row menuSelectDiplomacyMain::warOption(const Texts &texts, int action)
{
    const auto attacked = alsoConcerned(h, {h.X.PlayerID, 0, action}).size();
    return {.title = selectedDiplomacyText(action),
            .detail = texts[Text::GAMEUPDATE1561] + ": " + std::to_string(attacked),
            .pictures = {{.picture = selectedDiplomacyImage(action)}},
            .press = [this, action] { describe(subject::diplomacy, action); },
            .titleRole = Role::Danger,
            .enabled = attacked > 0};
}

void menuSelectDiplomacyMain::showFiltered(int diplomacyTypeShow)
{
    h.selectedRegionDone = region::everywhere;
    h.diplomacyCountryID = h.X.PlayerID;
    h.diplomacyTypeShow = diplomacyTypeShow;
    open(To::showGameDiplomacy);
}

void menuSelectDiplomacyMain::declareWars(int action)
{
    const DiplomacyOrder order{h.X.PlayerID, 0, action};
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, name());
    game.screens.get<showGameDiplomacyResults>(To::showGameDiplomacyResults).tell(carryOut(h, order));
    open(To::showGameDiplomacyResults);
}
