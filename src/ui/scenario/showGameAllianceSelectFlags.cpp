#include "ui/scenario/showGameAllianceSelectFlags.h"

#include "state/map.h"
#include "ui/scenario/group_texts.h"

bool showGameAllianceSelectFlags::isForAlliance() const
{
    return !isForTarget() && h.typeFlagSelect != flagFor::relation;
}

Members &showGameAllianceSelectFlags::members()
{
    return isForAlliance() ? h.alliance[h.allianceSetup].members : h.relationGroup[h.relationsSetup].members;
}

void showGameAllianceSelectFlags::redraw(const Texts &texts)
{
    showHeading(texts);
    back = texts[isForAlliance() ? Text::alliances_at_the_start : Text::relations_at_the_start];
    const Members &chosen = members();
    const int target = isForAlliance() ? 0 : h.relationGroup[h.relationsSetup].target;
    std::vector<Row> rows;
    for (int country = 1; country <= countries; ++country)
        rows.push_back({.title = Map::CountryText(country),
                        .pictures = {{.picture = Map::CountryImageSprite(country)}},
                        .press = [this, country] { flagSelection(country); },
                        .chosen = chosen.has(country),
                        .enabled = chosen.has(country) || !chosen.isFull(),
                        .visible = country != target});
    flags.setRows(std::move(rows));
}

void showGameAllianceSelectFlags::showHeading(const Texts &texts)
{
    money = texts[isForAlliance() ? Text::members : Text::the_countries] + ": " + placesTaken(members());
    money.show(!isForTarget());
    if (isForTarget()) {
        title = texts[Text::chosen_target];
        subtitle = texts[Text::choose_relation_target];
    } else if (isForAlliance()) {
        title = nameOfAlliance(h, h.allianceSetup);
        subtitle = texts[Text::choose_country_for_alliance];
    } else {
        title = nameOfRelation(h.relationGroup[h.relationsSetup]);
        subtitle = texts[Text::choose_country_for_relation];
    }
}

void showGameAllianceSelectFlags::flagSelection(int country)
{
    if (isForTarget()) {
        h.relationGroup[h.relationsSetup].target = country;
        return goBack();
    }
    Members &group = members();
    if (group.has(country))
        group.remove(country);
    else
        group.add(country);
    redrawNow();
}

void showGameAllianceSelectFlags::goBack()
{
    open(isForAlliance() ? To::showGameAllianceMain : To::showGameCustomScenarioRelationsMain);
}
