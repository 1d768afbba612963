#include "ui/multiplayer/menuConnectAccount.h"

#include "ui/multiplayer/popConnectUser.h"

void menuConnectAccount::redrawOptions(const Texts &texts)
{
    const bool isLinked = game.saves.PlayerSettings().win == 1;
    title = texts[isLinked ? Text::accountdata5 : Text::accountdata1];
    back = texts[Text::sandbox_1];
    const auto way = [&](Text name, ConnectType type) {
        return Row{.title = texts[name],
                   .press =
                       [this, type] {
                           game.screens.get<popConnectUser>(To::popConnectUser).connectType = type;
                           open(To::popConnectUser);
                       },
                   .visible = !isLinked || type == ConnectType::link};
    };
    options.setRows({way(Text::accountdata2, ConnectType::link), way(Text::accountdata3, ConnectType::load),
                     way(Text::accountdata4, ConnectType::askForCode)});
}
