#include "ui/start/popClearGameCache.h"

void popClearGameCache::redrawMessage(const Texts &texts)
{
    back = texts[Text::sandbox_1];
    title = texts[Text::clear_game_cache1];
    popMessage = texts[Text::clear_game_cache2];
    answerNo = texts[Text::MULTIPL94];
    answerYes = texts[Text::MULTIPL93];
    answerYes.setRole(Role::Danger);
}

void popClearGameCache::clickYes()
{
    h.db.emptyPlayersData();
    h.db.cleanCustomScenarioTable();
    h.db.emptyTokensData();
    game.online.forgetPlayer();
    game.saves.PlayerSettings().win = 0;
    h.db.createEmptyTokensData(); // saves it all
    goBack();
}
