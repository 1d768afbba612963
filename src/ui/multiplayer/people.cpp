#include "ui/multiplayer/people.h"

#include "localisation/language.h"
#include "online/titles.h"
#include "state/functions.h"
#include "ui/multiplayer/one_line.h"

void PeopleList::redraw(const Texts &texts)
{
    PagedList::redraw(texts);
    std::vector<Row> names;
    for (const Text name : {Text::nickname, Text::rank, Text::skill, Text::reputation, Text::wins, Text::matches_lost,
                            Text::draws, noText})
        names.push_back({.title = texts[name]});
    columns.setRows(isEmpty() ? std::vector<Row>() : std::move(names));
}

Row PeopleList::rowOf(const HistorySlot &person, const Texts &texts) const
{
    const std::string inLobby = person.playerInLobby > 1
                                    ? getFormatedAmount(person.playerInLobby) + " " + texts[Text::hours]
                                    : texts[Text::up_to_1_hour];
    return {.title = person.nickname,
            .detail = oneLine({Multiplayer::CountryTextOnline(person.playerFromCountry),
                               texts[Text::time_in_the_lobby] + ": " + inLobby}),
            .pictures = {{.picture = Multiplayer::CountryLeaderImageOnline(person.playerFromCountry),
                          .kind = Picture::Portrait}},
            .cells = {{texts[Text::rank], getFormatedAmount(person.playerRank)},
                      {texts[Text::skill], Multiplayer::getSkills(person.playerScore)},
                      {texts[Text::reputation], Multiplayer::getReputation(person.playerReputation)},
                      {texts[Text::wins], getFormatedAmount(person.playerWins)},
                      {texts[Text::matches_lost], getFormatedAmount(person.playerLosts)},
                      {texts[Text::draws], getFormatedAmount(person.playerDraws)}}};
}

HistorySlot profileOf(const TblMultiplayerFriends &row)
{
    return {.playerID = row.friendID,
            .playerWins = row.friendWins,
            .playerLosts = row.friendLosts,
            .playerDraws = row.friendDraws,
            .playerScore = row.friendScore,
            .playerRank = row.friendRank,
            .playerInLobby = row.friendInLobby,
            .nickname = row.friendNickname,
            .playerFromCountry = row.friendFromCountry,
            .playerReputation = row.friendReputation};
}

HistorySlot profileOf(const TblMultiplayerPlayersList &row)
{
    return {.playerID = row.playerID,
            .playerWins = row.playerWins,
            .playerLosts = row.playerLosts,
            .playerDraws = row.playerDraws,
            .playerScore = row.playerScore,
            .playerRank = row.playerRank,
            .playerInLobby = row.playerInLobby,
            .nickname = row.playerNickname,
            .playerContactAllow = row.playerContactAllow,
            .playerContactOption = row.playerContactOption,
            .playerNumFriends = row.playerNumFriends,
            .playerAreFriends = row.playerAreFriends,
            .playerLanguage = row.playerLanguage,
            .playerFromCountry = row.playerFromCountry,
            .playerReputation = row.playerReputation};
}
