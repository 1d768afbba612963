#include "state/scenario_record.h"

#include "state/functions.h"
#include "support/world.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

struct ScenarioRecord : testing::Test {
    TestWorld world;
    Vantor_Handler &h = world.h;

    /// Reads a record with other values in some places.
    void readWith(const std::vector<std::pair<int, std::string>> &changes)
    {
        std::vector<std::string> values = splitAtCommas(scenarioRecord(h));
        for (const auto &[place, value] : changes)
            values.at(place) = value;
        readScenarioRecord(h, joinedByCommas(values));
    }
};

} // namespace

TEST_F(ScenarioRecord, bringsBackEveryFieldOfAFullScenario)
{
    EXPECT_EQ(scenarioRecord(h).size(), 608u) << "an empty one";
    h.alliancesNumber = 3;
    h.relationsNumber = 10;
    h.allianceSetup = 5;
    h.relationsSetup = 9;
    h.typeFlagSelect = flagFor::relation;
    h.redirectInformation = 2;
    for (int n = 1; n <= h.alliance.count; ++n) {
        h.alliance[n] = {.type = n % 3, .name = " Pact " + std::to_string(n)};
        for (int country = n; country < n + 30; ++country)
            h.alliance[n].members.add(country);
        h.alliance[n].members.remove(n + 4);
    }
    for (int n = 1; n <= h.relationGroup.count; ++n) {
        h.relationGroup[n] = {.type = n == 3 ? 1050 : n, .target = 50};
        for (int country = n; country < n + 10; ++country)
            h.relationGroup[n].members.add(country);
    }
    const CustomScenario before = h;
    const std::string record = scenarioRecord(h);
    EXPECT_THAT(record, testing::StartsWith("3,1,2,0,1,2,29,29,29,29,29,5,2, Pact 1, Pact 2,"));

    h.customScenarioReset();
    h.redirectInformation = 0;
    readScenarioRecord(h, record);
    EXPECT_EQ(scenarioRecord(h), record);
    EXPECT_EQ(h.alliance, before.alliance);
    EXPECT_EQ(h.relationGroup, before.relationGroup);
}

TEST_F(ScenarioRecord, ofAnyTextGivesAScenarioThatCanBePlayed)
{
    constexpr int firstMember = 18, relationType = 172, target = 182, firstOfRelation = 212;
    h.alliancesNumber = 1;
    h.alliance[1].name = "North, South, and the rest";
    h.alliance[1].members.fill({9, 26});
    const std::string record = scenarioRecord(h);
    readScenarioRecord(h, record);
    EXPECT_TRUE(h.alliance[1].members.has(9) && h.alliance[1].members.has(26)) << "a comma moves nobody";

    readScenarioRecord(h, "2,1");
    EXPECT_EQ(h.alliancesNumber, 2);
    EXPECT_EQ(h.alliance[1].members.count(), 0) << "what is missing is empty";

    h.customScenarioReset();
    readWith({{0, "many"},
              {169, "99"},
              {11, "-3"},
              {170, "77"},
              {firstMember, "99"},
              {firstMember + 1, "5"},
              {firstMember + 2, "5"},
              {firstMember + 3, "-1"},
              {firstMember + 4, "6"},
              {relationType, "1007"},
              {target, "8"},
              {firstOfRelation, "8"},
              {firstOfRelation + 1, "9"},
              {relationType + 1, "11"},
              {target + 1, "51"}});
    EXPECT_EQ(h.alliancesNumber, 0);
    EXPECT_EQ(h.relationsNumber, 10);
    EXPECT_EQ(h.allianceSetup, 0);
    EXPECT_EQ(h.relationsSetup, 10);
    const auto &places = h.alliance[1].members.places();
    EXPECT_THAT(std::vector(places.begin(), places.begin() + 5), ElementsAre(0, 5, 0, 0, 6));
    EXPECT_EQ(h.relationGroup[1].type, 0) << "held by somebody else than the target";
    EXPECT_EQ(h.relationGroup[1].members.count(), 1) << "without the target itself";
    EXPECT_EQ(h.relationGroup[2].type, 0);
    EXPECT_EQ(h.relationGroup[2].target, 0);
}
