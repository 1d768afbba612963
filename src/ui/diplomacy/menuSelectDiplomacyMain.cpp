#include "ui/diplomacy/menuSelectDiplomacyMain.h"

#include "news/words.h"
#include "state/names.h"

void menuSelectDiplomacyMain::redrawOptions(const Texts &texts)
{
    title = texts[Text::several_countries];
    back = texts[Text::diplomacy];
    const auto filter = [this](const std::string &title, const char *picture, int diplomacyTypeShow) {
        return Row{.title = title, .pictures = {{.picture = picture}}, .press = [this, diplomacyTypeShow] {
                       showFiltered(diplomacyTypeShow);
                   }};
    };
    options.setRows(
        {filter(texts[Text::all] + " " + texts[Text::in_one_list], "relations_show_status", diplomacyList::everybody),
         filter(texts[Text::show_wars], "relations_show_wars", diplomacyList::wars),
         filter(texts[Text::show_alliances], "relations_show_alliances", diplomacyList::alliances),
         filter(texts[Text::show_your_neighbours], "world_icon", diplomacyList::neighbours),
         warOption(texts, action::warOnNeighbours), warOption(texts, action::warOnEverybody)});
}

Row menuSelectDiplomacyMain::warOption(const Texts &texts, int action)
{
    const auto attacked = alsoConcerned(h, {ownCountry(h).PlayerID, 0, action}).size();
    return {.title = selectedDiplomacyText(action),
            .detail = texts[Text::the_countries] + ": " + std::to_string(attacked),
            .pictures = {{.picture = selectedDiplomacyImage(action)}},
            .press = [this, action] { selectedRelations(action); },
            .titleRole = Role::Danger,
            .enabled = attacked > 0};
}

void menuSelectDiplomacyMain::showFiltered(int diplomacyTypeShow)
{
    h.selectedRegionDone = region::everywhere;
    h.diplomacyCountryID = ownCountry(h).PlayerID;
    h.diplomacyTypeShow = diplomacyTypeShow;
    open(To::showGameDiplomacy);
}

void menuSelectDiplomacyMain::selectedRelationsAction(int action)
{
    if (const DiplomacyOrder order{ownCountry(h).PlayerID, 0, action}; whyNot(h, order) == message::none)
        carryOut(h, order);
    showFiltered(diplomacyList::everybody);
}
