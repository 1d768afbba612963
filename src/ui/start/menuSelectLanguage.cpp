#include "ui/start/menuSelectLanguage.h"

// In the order in which they are shown.
static constexpr int languages[] = {1, 5,  2,  4,  8,  14, 40, 12, 10, 6,  17, 15, 7,  18, 16, 11, 20, 24, 19,
                                    9, 25, 28, 21, 30, 27, 26, 13, 31, 29, 33, 32, 22, 23, 35, 36, 37, 3};

/// It is the first page of all: who can't see it needs the voice here.
void menuSelectLanguage::check()
{
    if (game.followVoiceKeys())
        redrawNow();
}

void menuSelectLanguage::redrawOptions(const Texts &texts)
{
    title = texts[Text::choose_game_language];
    back = texts[Text::start_menu];
    std::vector<Row> rows;
    for (const int language : languages) {
        const std::string ownName = kindOfLanguage(language).ownName;
        const std::string name = getLanguageText(language);
        rows.push_back({.title = ownName,
                        .detail = name == ownName ? "" : name,
                        .press = [this, language] { selectedLanguage(language); },
                        .chosen = language == game.saves.PlayerSettings().langID});
    }
    options.setRows(std::move(rows));
}

void menuSelectLanguage::selectedLanguage(int language)
{
    game.language.setLanguage(language);
    goBack();
    // The start screen has opened before the choice was kept, in the language of before.
    game.language.setGlobalLanguageVariable(language);
    updateScreenLanguage();
}
