#include "ui/start/entry_screen.h"

#include "state/functions.h"
#include "ui/start/showGameStartScreen.h"

/// The pages of the game on the web.
static constexpr struct {
    const char *name; ///< in the list of links
    std::string_view title, invitation;
    Text translatedInvitation = noText;
} webPages[] = {
    {"home", "Quorvant", ""},
    {"facebook", "Facebook", "", Text::visit_facebook},
    {"instagram", "Instagram", "", Text::visit_instagram},
    {"twitter", "Twitter", "", Text::visit_twitter},
    {"youtube", "YouTube", "", Text::visit_youtube},
    {"tiktok", "TikTok", "Visit Our TikTok Channel"},
    {"discord", "Discord", ""},
};

void EntryScreen::activated()
{
    bringGameBack();
    updateScreenLanguage();
}

void EntryScreen::bringGameBack()
{
    if (game.saves.bringGameBack())
        h.typeOfGamePlaying = gameKind::singlePlayer;
}

void EntryScreen::redrawPages(const Texts &texts, int openings)
{
    std::vector<Row> rows;
    if (game.saves.PlayerSettings().login > openings) {
        rows.push_back({.title = texts[Text::information],
                        .press = [this] { loadGameInformationScreen(); },
                        .visible = !linkTo(game.links, "instructions").empty()});
        auto &start = game.screens.get<showGameStartScreen>();
        for (const auto &page : webPages)
            rows.push_back({.title = std::string(page.title),
                            .detail = std::string(page.invitation) + texts[page.translatedInvitation],
                            .press = [&start, &page] { start.openWebPage(page.name); },
                            .visible = !linkTo(game.links, page.name).empty()});
    }
    BottomPanelGO.setRows(std::move(rows));
}

void EntryScreen::loadGameInformationScreen()
{
    StopSound();
    game.platform.openLink(instructionsPage(linkTo(game.links, "instructions"), game.saves.PlayerSettings().langID));
}
