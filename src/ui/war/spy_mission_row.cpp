#include "ui/war/spy_mission_row.h"

#include "news/animations.h"
#include "news/words.h"
#include "rules/spy.h"
#include "state/amounts.h"

Row spyMissionRow(const Texts &texts, const Country &country, int mission)
{
    const int price = CheckSpyMissionCost(mission);
    const bool isTooDear = price > country.Money;
    const std::string money = millions(texts, price);
    return {
        .title = CheckSpyMissionText(mission),
        .pictures = {{.picture = std::string(GetSpyGifByOP_Large(successOf(mission))), .kind = Picture::Scene}},
        .signs = {{.text = money,
                   .picture = "m_money",
                   .spoken = texts[isTooDear ? Text::not_enough : Text::cost] + " " + money,
                   .role = isTooDear ? Role::Danger : Role::Caption}},
    };
}
