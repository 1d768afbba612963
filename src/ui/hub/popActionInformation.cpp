#include "ui/hub/popActionInformation.h"

#include "rules/diplomacy_orders.h"
#include "rules/game_modes.h"
#include "rules/operations.h"
#include "rules/spy.h"
#include "rules/united_nations.h"
#include "state/amounts.h"
#include "state/map.h"
#include "ui/framework/option_help.h"

namespace {

/// A page that tells of one option: what it shows, and the screen it leads back to.
struct OptionPage {
    const char *icon;
    Text title;
    std::string (*picture)(int option);
    std::string (*description)(int option);
    To back;
};

template <Text text> std::string always(int) { return textOf(text); }

std::string scenarioHelp(const Vantor_Handler &h, int part)
{
    return part == scenarioPart::relations ? textOf(Text::GAMEUPDATE1537)
                                           : selectedGameScenarioText(part, h.customScenarioSet != 0);
}

const OptionPage pages[] = {
    {"icon_spy", Text::GAMEUPDATE2064, CheckSpyMissionImage, CheckSpyMissionText, To::menuSelectSpyMission},
    {"icon_united_nations", Text::united_nations_1, resolutionImage, resolutionText, To::menuSelectUNAction},
    {"icon_war", Text::GAMEUPDATE2065, warOperationTypeImage, warOperationTypeText, To::menuSelectWarAction},
    {"icon_diplomacy", Text::GAMEUPDATE2054, selectedDiplomacyImage, selectedDiplomacyText,
     To::menuSelectDiplomacyAction},
    {"flagleaderred", Text::GAMEUPDATE2066, [](int) -> std::string { return "game_difficulty_risk"; }, nullptr,
     To::showGameAllianceMain},
    {"icon_multiplayer", Text::MULTIPL2, [](int) -> std::string { return "icon_multiplayer_create"; },
     always<Text::MULTIPL3>, To::showGameMultiplayerOnlineCreateWorld},
    {"icon_multiplayer", Text::MULTIPL2, [](int) -> std::string { return "icon_multiplayer_view"; },
     always<Text::MULTIPL206>, To::popMultiplayerCheckPlayerInfo},
    {"icon_multiplayer", Text::MULTIPL2, [](int) -> std::string { return "icon_envelope_send"; },
     always<Text::MULTIPL175>, To::menuSelectMultiplayerNotifications},
    {"icon_main", Text::GAMEUPDATE1446, [](int) -> std::string { return "icon_missions"; },
     always<Text::GAMEUPDATE1031>, To::showGameWorldMissions},
    {"world_icon", Text::GAMEUPDATE2035, selectedGameModeImage, selectedGameModeText, To::menuSelectMode},
};

const OptionPage *pageOf(int kind)
{
    return kind >= 1 && kind <= static_cast<int>(std::size(pages)) ? &pages[kind - 1] : nullptr;
}

To diplomacyMenu(int action)
{
    return isForEverybody(action) ? To::menuSelectDiplomacyMain : To::menuSelectDiplomacyAction;
}

/// In millions; 0 when the option costs nothing.
int priceOf(int kind, int option, int treasury)
{
    switch (kind) {
    case subject::spyMission: return CheckSpyMissionCost(option);
    case subject::resolution: return requestPrice;
    case subject::operation: return option == operation::hurricane ? hurricanePrice : 0;
    case subject::diplomacy: return selectedDiplomacyCost(option, treasury);
    default: return 0;
    }
}

} // namespace

void popActionInformation::activated()
{
    Q_EMIT fastScrollUp();
    updateScreenLanguage();
}

void popActionInformation::redraw(const Texts &texts)
{
    resetPage();
    back = texts[Text::BACK];
    cancelActionShow = texts[Text::BACK];
    if (h.optionInformationType == subject::elections)
        showElections(texts);
    else if (pageOf(h.optionInformationScreen))
        showOption(texts);
}

void popActionInformation::resetPage()
{
    for (Control *control :
         std::initializer_list<Control *>{&sendActionShow, &cancelActionShow, &back, &menuSubTitle1, &menuSubTitle2})
        control->hide();
    optionTextInfo.setRows({});
}

void popActionInformation::showOption(const Texts &texts)
{
    const int kind = h.optionInformationScreen, option = h.optionInformationType;
    const OptionPage &page = *pageOf(kind);
    icon = page.icon;
    optionImage = page.picture(option);
    title = texts[page.title];
    const std::string description = page.description ? page.description(option) : scenarioHelp(h, option);
    optionTextData = description;

    std::vector<std::string> lines;
    for (const Phrase &line : optionHelp(kind, option))
        lines.push_back(line.say(texts, h));
    // Many an option begins with its own name.
    if (!lines.empty() && lines.front() == description)
        lines.erase(lines.begin());
    showLines(lines);

    showTarget(texts);
    const bool isRisky = kind == subject::diplomacy && (startsWar(option) || asksFirst(option));
    sendActionShow = isRisky ? description : texts[Text::select];
    sendActionShow.show(kind <= subject::diplomacy || kind == subject::mode);
    sendActionShow.setRole(isRisky ? Role::Danger : Role::Next);
    cancelActionShow.show();
    back.show();
    if (kind == subject::alliances)
        for (Button *wayBack : std::initializer_list<Button *>{&cancelActionShow, &back})
            *wayBack = texts[option == scenarioPart::relations ? Text::GAMEUPDATE1537 : Text::GAMEUPDATE1517];
}

void popActionInformation::showTarget(const Texts &texts)
{
    const int kind = h.optionInformationScreen;
    if (kind > subject::diplomacy)
        return;
    const int target = kind == subject::diplomacy ? h.DCountryID : h.targetCountry;
    menuSubTitle1 = texts[Text::GAMEUPDATE1559] + "\r\n" + Map::CountryText(target);
    menuSubTitle1.show(target > 0);
    if (kind == subject::diplomacy && isForEverybody(h.optionInformationType)) {
        const auto targets = alsoConcerned(h, {h.X.PlayerID, 0, h.optionInformationType});
        menuSubTitle1 = texts[Text::GAMEUPDATE1561] + "\r\n" + std::to_string(targets.size());
        menuSubTitle1.show();
    }
    const int price = priceOf(kind, h.optionInformationType, h.X.Money);
    menuSubTitle2 = texts[Text::GAMEDETX49] + "\r\n" + millions(texts, price);
    menuSubTitle2.show(price > 0);
}

void popActionInformation::showElections(const Texts &texts)
{
    const std::string chances = std::to_string(h.custom[setting::approval]),
                      monthsLeft = std::to_string(h.custom[setting::termLeft]);
    icon = "icon_envelope";
    optionImage = selectedGameModeImage(mode::president);
    title = selectedGameModeText(mode::president);
    optionTextData = texts[Text::GAMEUPDATE2049];
    menuSubTitle1 = texts[Text::GAMEUPDATE2046] + "\r\n" + chances + "%";
    menuSubTitle1.show();
    showLines({texts[Text::GAMEUPDATE2045], filled(texts[Text::GAMEUPDATE2047], {{"chancesToWinElection", chances}}),
               filled(texts[Text::GAMEUPDATE2050], {{"termTurnsLeft", monthsLeft}})});

    const bool isDue = h.custom[setting::approval] < setting::votedOut && h.custom[setting::termLeft] <= 0;
    sendActionShow = texts[Text::GAMEUPDATE2048];
    sendActionShow.setRole(Role::Next);
    sendActionShow.show(isDue);
    cancelActionShow.show(!isDue);
    back.show(!isDue);
}

void popActionInformation::showLines(const std::vector<std::string> &lines)
{
    std::vector<Row> rows;
    for (const std::string &line : lines)
        rows.push_back({.title = line});
    optionTextInfo.setRows(std::move(rows));
}

void popActionInformation::goBack()
{
    constexpr int relationGroups = 3;
    const int kind = h.optionInformationScreen;
    if (kind == subject::elections) {
        // Whoever lost an election has no game to go back to.
        const bool isOver = h.custom[setting::approval] >= setting::votedOut && h.custom[setting::termLeft] < 1;
        open(isOver                         ? To::showGameStartScreen
             : opener == To::menuSelectMain ? To::menuSelectMain
                                            : To::popEnterGameMessage);
    } else if (kind == subject::alliances && h.redirectInformation == relationGroups) {
        open(To::showGameCustomScenarioRelationsMain);
    } else {
        const OptionPage *page = pageOf(kind);
        open(kind == subject::diplomacy ? diplomacyMenu(h.optionInformationType)
             : page                     ? page->back
                                        : To::showGameMainScreen);
    }
}

void popActionInformation::sendAction()
{
    if (h.optionInformationType == subject::elections && h.custom[setting::termLeft] < 1000)
        return PresidentialElections();
    switch (h.optionInformationScreen) {
    case subject::spyMission: h.selectedMission = h.optionInformationType; return open(To::showGameSpyCenter);
    case subject::resolution: return sendUnitedNationsAction();
    case subject::operation: return sendWarAction();
    case subject::diplomacy: return sendDiplomacyAction();
    case subject::mode:
        return open(h.typeOfGamePlaying == gameKind::hotSeat ? To::showGameStartNewMultiplayer
                                                             : To::showGameStartNewSinglePlayer);
    }
}

void popActionInformation::sendUnitedNationsAction()
{
    h.selectedUNType = h.optionInformationType;
    open(To::showGameUnitedNations);
}

void popActionInformation::sendWarAction()
{
    h.selectedMission = h.optionInformationType;
    open(To::showGameWarRoom);
}

void popActionInformation::sendDiplomacyAction()
{
    open(diplomacyMenu(h.optionInformationType));
    // The menu forgets old orders when it opens.
    h.callDiplomacyAction = true;
}

void popActionInformation::PresidentialElections()
{
    if (holdElection(h))
        return openMessage(message::electionWon, To::showGameMainScreen);
    h.GameEndStatus = outcome::lost;
    h.GameEndType = loss::votedOut;
    open(To::showGameEnd);
}
