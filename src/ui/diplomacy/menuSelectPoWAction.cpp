#include "ui/diplomacy/menuSelectPoWAction.h"

#include "rules/diplomacy.h"
#include "state/amounts.h"
#include "state/rows.h"
#include "ui/diplomacy/showGameDiplomacyResults.h"
#include "ui/framework/messages.h"

static std::string aboutPrisoners(const Texts &texts, Text sentence, int country, int count)
{
    return filled(texts[sentence],
                  {{"countryName", Map::CountryText(country)}, {"numberPrisoners", getFormatedAmount(count)}});
}

/// Why there is no exchange: one of the two holds nobody.
std::string menuSelectPoWAction::nobodyToExchange(const Texts &texts, const PrisonerOrder &order) const
{
    return order.country == order.holder ? aboutPrisoners(texts, Text::soldiers_held_by, order.origin, 0)
                                         : aboutPrisoners(texts, Text::prisoners_from, order.holder, 0);
}

void menuSelectPoWAction::redrawOptions(const Texts &texts)
{
    const int player = ownCountry(h).PlayerID;
    const bool isHolder = h.HolderCountryID == player;
    const int other = isHolder ? h.OriginCountryID : h.HolderCountryID;
    const int weHold = h.db.GetPoWCount(player, other), theyHold = h.db.GetPoWCount(other, player);
    title = texts[Text::prisoners_of_war] + ": " + Map::CountryText(other);
    back = texts[Text::prisoners_of_war];
    sides.setRows({sideOf(player, aboutPrisoners(texts, Text::prisoners_from, other, weHold)),
                   sideOf(other, aboutPrisoners(texts, Text::soldiers_held_by, other, theyHold))});
    std::vector<Row> rows{optionOf(texts, PrisonerOrder::exchange), optionOf(texts, PrisonerOrder::ransom)};
    if (isHolder)
        rows.push_back(optionOf(texts, PrisonerOrder::release));
    options.setRows(std::move(rows));
}

Row menuSelectPoWAction::optionOf(const Texts &texts, PrisonerOrder::Deal deal)
{
    const Country own = ownCountry(h);
    const PrisonerOrder order{own.PlayerID, h.HolderCountryID, h.OriginCountryID, deal};
    const int price = ransomFor(h, order.holder, order.origin), refusal = whyNot(h, order);
    const bool isHolder = order.holder == order.country;
    Row row{.detail = refusal == message::none          ? prospects(texts, order)
                      : refusal == message::nothingToDo ? nobodyToExchange(texts, order)
                                                        : textOfMessage(texts, h, refusal),
            .press = [this, order] { agree(order); },
            .enabled = refusal == message::none};
    switch (deal) {
    case PrisonerOrder::exchange:
        row.title = texts[Text::propose_an_exchange];
        row.pictures = {{.picture = "relations_peace"}};
        break;
    case PrisonerOrder::ransom:
        row.title = isHolder ? texts[Text::demand_a_ransom]
                             : filled(texts[Text::pay_the_ransom], {{"amount", getFormatedAmount(price)}});
        row.pictures = {{.picture = "relations_give"}};
        row.cells = {{.label = texts[isHolder ? Text::you_receive : Text::treasury],
                      .value = millions(texts, isHolder ? price : own.Money),
                      .role = isHolder ? Role::Good : Role::Text}};
        break;
    case PrisonerOrder::release:
        row.title = texts[Text::release_the_prisoners];
        row.pictures = {{.picture = "relations_independent"}};
        break;
    }
    return row;
}

/// What will probably follow.
std::string menuSelectPoWAction::prospects(const Texts &texts, const PrisonerOrder &order) const
{
    std::string lines;
    if (const int levels = levelsGained(order.deal))
        lines = filled(texts[Text::level_of_relations], {{"numberCanImprove", std::to_string(levels)}});
    if (const int chance = chanceOf(h, order); chance < 100)
        lines += (lines.empty() ? "" : "\n") + texts[Text::chance_of_success] + ": " + std::to_string(chance) + "%";
    return lines;
}

void menuSelectPoWAction::agree(const PrisonerOrder &order)
{
    DiplomacyReport report = carryOut(h, order);
    StopSound();
    if (report.refusal)
        return openMessage(report.refusal, To::showGamePoW);
    game.screens.get<showGameDiplomacyResults>().tell(std::move(report));
    open(To::showGameDiplomacyResults);
}
