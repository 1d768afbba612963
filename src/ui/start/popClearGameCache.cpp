#include "ui/start/popClearGameCache.h"

void popClearGameCache::redrawMessage(const Texts &texts)
{
    back = texts[Text::settings];
    title = texts[Text::delete_game_data];
    popMessage = texts[Text::about_deleting_game_data];
    answerNo = texts[Text::no];
    answerYes = texts[Text::yes];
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
