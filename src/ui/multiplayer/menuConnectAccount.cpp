#include "ui/multiplayer/menuConnectAccount.h"

#include "ui/multiplayer/popConnectUser.h"

void menuConnectAccount::redrawOptions(const Texts &texts)
{
    const bool isLinked = game.saves.PlayerSettings().win == 1;
    title = texts[isLinked ? Text::linked_email : Text::online_profile];
    back = texts[Text::settings];
    const auto way = [&](Text name, ConnectType type) {
        return Row{.title = texts[name],
                   .press =
                       [this, type] {
                           game.screens.get<popConnectUser>().connectType = type;
                           open(To::popConnectUser);
                       },
                   .visible = !isLinked || type == ConnectType::link};
    };
    options.setRows({way(Text::link_profile_to_email, ConnectType::link),
                     way(Text::load_a_linked_profile, ConnectType::load),
                     way(Text::forgotten_password, ConnectType::askForCode)});
}
