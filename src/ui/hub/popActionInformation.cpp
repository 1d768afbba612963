#include "ui/hub/popActionInformation.h"

#include "news/option_help.h"
#include "news/words.h"
#include "rules/diplomacy_orders.h"
#include "rules/game_modes.h"
#include "rules/operations.h"
#include "rules/spy.h"
#include "rules/united_nations.h"
#include "state/amounts.h"
#include "state/map.h"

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
    return part == scenarioPart::relations ? textOf(Text::relations_at_the_start)
                                           : selectedGameScenarioText(part, h.customScenarioSet != 0);
}

const OptionPage pages[] = {
    {"icon_spy", Text::espionage_mission, CheckSpyMissionImage, CheckSpyMissionText, To::menuSelectSpyMission},
    {"icon_united_nations", Text::united_nations, resolutionImage, resolutionText, To::menuSelectUNAction},
    {"icon_war", Text::war_operation, warOperationTypeImage, warOperationTypeText, To::menuSelectWarAction},
    {"icon_diplomacy", Text::diplomatic_action, selectedDiplomacyImage, selectedDiplomacyText,
     To::menuSelectDiplomacyAction},
    {"flagleaderred", Text::custom_scenario, [](int) -> std::string { return "game_difficulty_risk"; }, nullptr,
     To::showGameAllianceMain},
    {"icon_multiplayer", Text::multiplayer, [](int) -> std::string { return "icon_multiplayer_create"; },
     always<Text::create_a_world>, To::showGameMultiplayerOnlineCreateWorld},
    {"icon_multiplayer", Text::multiplayer, [](int) -> std::string { return "icon_multiplayer_view"; },
     always<Text::player_profile>, To::popMultiplayerCheckPlayerInfo},
    {"icon_multiplayer", Text::multiplayer, [](int) -> std::string { return "icon_envelope_send"; },
     always<Text::notifications>, To::menuSelectMultiplayerNotifications},
    {"icon_main", Text::world_missions, [](int) -> std::string { return "icon_missions"; },
     always<Text::world_missions>, To::showGameWorldMissions},
    {"world_icon", Text::game_mode, selectedGameModeImage, selectedGameModeText, To::menuSelectMode},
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

void popActionInformation::redraw(const Texts &texts)
{
    resetPage();
    back = texts[Text::back];
    cancelActionShow = texts[Text::back];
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
        lines.push_back(line.say(texts, h, h.DCountryID));
    // Many an option begins with its own name.
    if (!lines.empty() && lines.front() == description)
        lines.erase(lines.begin());
    showLines(lines);

    showTarget(texts);
    const bool isRisky = kind == subject::diplomacy && (startsWar(option) || asksFirst(option));
    sendActionShow = isRisky ? description : texts[Text::choose];
    sendActionShow.show(kind <= subject::diplomacy || kind == subject::mode);
    sendActionShow.setRole(isRisky ? Role::Danger : Role::Next);
    cancelActionShow.show();
    back.show();
    if (kind == subject::alliances)
        for (Button *wayBack : std::initializer_list<Button *>{&cancelActionShow, &back})
            *wayBack =
                texts[option == scenarioPart::relations ? Text::relations_at_the_start : Text::alliances_at_the_start];
}

void popActionInformation::showTarget(const Texts &texts)
{
    const Country own = ownCountry(h);
    const int kind = h.optionInformationScreen;
    if (kind > subject::diplomacy)
        return;
    const int target = kind == subject::diplomacy ? h.DCountryID : h.targetCountry;
    menuSubTitle1 = texts[Text::chosen_target] + "\r\n" + Map::CountryText(target);
    menuSubTitle1.show(target > 0);
    if (kind == subject::diplomacy && isForEverybody(h.optionInformationType)) {
        const auto targets = alsoConcerned(h, {own.PlayerID, 0, h.optionInformationType});
        menuSubTitle1 = texts[Text::the_countries] + "\r\n" + std::to_string(targets.size());
        menuSubTitle1.show();
    }
    const int price = priceOf(kind, h.optionInformationType, own.Money);
    menuSubTitle2 = texts[Text::cost] + "\r\n" + millions(texts, price);
    menuSubTitle2.show(price > 0);
}

void popActionInformation::showElections(const Texts &texts)
{
    const std::string chances = std::to_string(h.custom[setting::approval]),
                      monthsLeft = std::to_string(h.custom[setting::termLeft]);
    icon = "icon_envelope";
    optionImage = selectedGameModeImage(mode::president);
    title = selectedGameModeText(mode::president);
    optionTextData = texts[Text::presidential_elections];
    menuSubTitle1 = texts[Text::approval_rating] + "\r\n" + chances + "%";
    menuSubTitle1.show();
    showLines({texts[Text::about_approval],
               filled(texts[Text::chance_of_election], {{"chancesToWinElection", chances}}),
               filled(texts[Text::months_until_election], {{"termTurnsLeft", monthsLeft}})});

    const bool isDue = h.custom[setting::approval] < setting::votedOut && h.custom[setting::termLeft] <= 0;
    sendActionShow = texts[Text::hold_the_election];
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
        open(opener == To::menuSelectMain ? To::menuSelectMain : To::popEnterGameMessage);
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
