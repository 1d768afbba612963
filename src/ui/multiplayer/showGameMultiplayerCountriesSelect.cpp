#include "ui/multiplayer/showGameMultiplayerCountriesSelect.h"

#include "rules/player.h"
#include "state/map.h"

void showGameMultiplayerCountriesSelect::activated()
{
    h.typeOfGamePlaying = gameKind::hotSeat;
    PlaySound("waitsound2.ogg", true);
    Screen::activated();
}

int showGameMultiplayerCountriesSelect::slotToChoose() const
{
    const int first = slotOf(h, 0);
    return first <= h.playersPlaying ? first : 0;
}

void showGameMultiplayerCountriesSelect::redraw(const Texts &texts)
{
    SetupScreen::redraw(texts);
    h.getTblHotSeatPlayersData();
    title = texts[Text::multiplayer] + ": " + texts[Text::the_countries];
    subtitle = texts[Text::start_once_all_have_countries];
    std::vector<Row> rows;
    for (int slot = 1; slot <= h.playersPlaying; ++slot)
        rows.push_back(rowOf(slot, texts));
    rows.push_back({.title = texts[Text::starting_forces],
                    .subject = texts[Text::view],
                    .pictures = {{.picture = "menu_weapons"}},
                    .press = [this] { leaveFor(To::showGameWorldStatistics); },
                    .visible = canShowForces()});
    choices.setRows(std::move(rows));
    startGame.show(h.playersPlaying >= 1 && slotToChoose() == 0);
    startGame.setRole(Role::Next);
}

Row showGameMultiplayerCountriesSelect::rowOf(int slot, const Texts &texts)
{
    const int country = h.countrySelect[slot];
    Row row{.subject = filled(texts[Text::player_number], {{"number", std::to_string(slot)}}),
            .press = [this, slot] { loadMenuSelectCountry(slot); }};
    if (country < 1) {
        row.title = texts[Text::choose_a_country];
        row.pictures = {{.picture = "m_land"}};
        row.titleRole = slot == slotToChoose() ? Role::Next : Role::Text;
    } else {
        row.title = Map::CountryText(country);
        row.detail = texts[Text::ready];
        row.detailRole = Role::Good;
        row.pictures = {leaderOf(country)};
    }
    return row;
}

void showGameMultiplayerCountriesSelect::loadMenuSelectCountry(int slot)
{
    h.playerIDSelect = slot;
    leaveFor(To::menuSelectCountry);
}

void showGameMultiplayerCountriesSelect::startGameClicked()
{
    h.selectedCountryDone = nobodyAlone;
    h.updateHotSeatPlayersDataDone();
    leaveFor(To::showGameStartNewLoading);
}
