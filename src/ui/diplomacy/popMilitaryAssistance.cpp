#include "ui/diplomacy/popMilitaryAssistance.h"

#include "state/functions.h"
#include "state/map.h"
#include "ui/diplomacy/changes.h"

#include <charconv>
#include <optional>

popMilitaryAssistance::popMilitaryAssistance(Game &runningGame) : Screen(runningGame)
{
    for (Input &unit : units)
        shown.append(&unit);
}

void popMilitaryAssistance::activated()
{
    sentText.hide();
    changes.setRows({});
    clearAmounts();
    Screen::activated();
}

void popMilitaryAssistance::clearAmounts()
{
    for (Input &unit : units)
        unit.setValue("0");
}

void popMilitaryAssistance::redraw(const Texts &texts)
{
    title = texts[Text::military_assistance] + ": " + Map::CountryText(h.DCountryID);
    subtitle = texts[Text::given_weapons_stay];
    back = texts[Text::diplomacy];
    sendButton = texts[Text::send];
    sendButton.setRole(Role::Next);
    const Country own = ownCountry(h);
    for (std::size_t i = 0; i < units.size(); ++i) {
        const std::string &name = texts[assistanceUnits[i].name];
        units[i] = name + ": " + getFormatedAmount(own.*assistanceUnits[i].stock);
    }
}

static std::optional<int> amountIn(std::string_view typed)
{
    int amount = 0;
    const char *end = typed.data() + typed.size();
    const auto [stop, error] = std::from_chars(typed.data(), end, amount);
    return error == std::errc() && stop == end ? std::optional(amount) : std::nullopt;
}

void popMilitaryAssistance::SubmitData()
{
    const Texts &texts = currentTexts();
    AssistanceOrder order{ownCountry(h).PlayerID, h.DCountryID};
    for (std::size_t i = 0; i < units.size(); ++i) {
        const std::optional<int> amount = amountIn(units[i].value());
        if (!amount)
            return tell(texts[Text::whole_numbers], Role::Danger);
        order.amounts[i] = *amount;
    }
    if (std::ranges::all_of(order.amounts, [](int amount) { return amount < 1; }))
        return;
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, name());
    changes.setRows(changedFigures(texts, carryOut(h, order), order.country));
    clearAmounts();
    redrawNow();
    tell(texts[Text::military_assistance] + " " + texts[Text::has_been_sent], Role::Good);
    PlaySound("moveforces.ogg", true);
}

void popMilitaryAssistance::tell(const std::string &words, Role role)
{
    sentText = words;
    sentText.setRole(role);
    sentText.show();
}
