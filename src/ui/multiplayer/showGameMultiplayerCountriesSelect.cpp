#include "ui/multiplayer/showGameMultiplayerCountriesSelect.h"

#include "rules/player.h"
#include "state/map.h"

void showGameMultiplayerCountriesSelect::activated()
{
    Q_EMIT fastScrollUp();
    h.typeOfGamePlaying = gameKind::hotSeat;
    PlaySound("waitsound2.ogg", true);
    updateScreenLanguage();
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
    title = texts[Text::MULTIPL2] + ": " + texts[Text::MULTIPL84];
    subtitle = texts[Text::MULTIPL50];
    std::vector<Row> rows;
    for (int slot = 1; slot <= h.playersPlaying; ++slot)
        rows.push_back(rowOf(slot, texts));
    rows.push_back({.title = texts[Text::worldmp],
                    .subject = texts[Text::new_update23],
                    .pictures = {{.picture = "menu_weapons"}},
                    .press = [this] { leaveFor(To::showGameWorldStatistics); },
                    .visible = game.platform.deviceFacts().systemMemory >= 16000});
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
        row.title = texts[Text::MULTIPL47];
        row.pictures = {{.picture = "m_land"}};
        row.titleRole = slot == slotToChoose() ? Role::Next : Role::Text;
    } else {
        row.title = Map::CountryText(country);
        row.detail = texts[Text::MULTIPL48];
        row.detailRole = Role::Good;
        row.pictures = {{.picture = Map::CountryLeaderImageSprite(country), .kind = Picture::Portrait}};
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
