#include "state/scenario_record.h"

#include "state/functions.h"
#include "state/map.h"

namespace {

constexpr std::size_t length = 312, firstMember = 18;

/// Shows each value in the order of the record, to be read or changed.
template <class Visit> void visitRecord(Vantor_Handler &h, Visit visit)
{
    const auto visitEach = [](auto &groups, auto visitGroup) {
        for (int number = 1; number <= groups.count; ++number)
            visitGroup(groups[number]);
    };
    const auto visitType = [&](auto &group) { visit(group.type); };
    // The members themselves tell how many they are.
    const auto visitCount = [&](const auto &group) {
        int count = group.members.count();
        visit(count);
    };
    const auto visitMembers = [&](auto &group) {
        std::vector<int> places = group.members.places();
        for (int &country : places)
            visit(country);
        group.members.fill(places);
    };
    int always0 = 0;
    std::string alwaysEmpty;

    visit(h.alliancesNumber);
    visitEach(h.alliance, visitType);
    visitEach(h.alliance, visitCount);
    visit(h.allianceSetup);
    visit(h.redirectInformation);
    visitEach(h.alliance, [&](auto &alliance) { visit(alliance.name); });
    visitEach(h.alliance, visitMembers);
    visit(h.typeFlagSelect);
    visit(h.relationsNumber);
    visit(h.relationsSetup);
    visit(always0);
    visitEach(h.relationGroup, visitType);
    visitEach(h.relationGroup, [&](auto &group) { visit(group.target); });
    visitEach(h.relationGroup, visitCount);
    visitEach(h.relationGroup, [&](const auto &) { visit(alwaysEmpty); });
    visitEach(h.relationGroup, visitMembers);
}

struct Writer {
    std::vector<std::string> &values;
    void operator()(int number) { values.push_back(std::to_string(number)); }
    void operator()(const std::string &text) { values.push_back(text); }
};

struct Reader {
    std::vector<std::string>::const_iterator next;
    void operator()(int &number) { number = numberIn(*next++); }
    void operator()(std::string &text) { text = *next++; }
};

/// No screen and no rule meets a number that stands for nothing.
void correct(Vantor_Handler &h)
{
    for (int *number : {&h.alliancesNumber, &h.allianceSetup})
        *number = std::clamp(*number, 0, h.alliance.count);
    for (int *number : {&h.relationsNumber, &h.relationsSetup})
        *number = std::clamp(*number, 0, h.relationGroup.count);
    for (auto &group : h.relationGroup.values) {
        if (group.target < 0 || group.target > countries)
            group.target = 0;
        if ((group.type < 0 || group.type > level::alliance) &&
            (group.target == 0 || group.type != Map::ConquerCountry(group.target)))
            group.type = 0;
        group.members.remove(group.target);
    }
}

} // namespace

std::string scenarioRecord(Vantor_Handler &h)
{
    std::vector<std::string> values;
    visitRecord(h, Writer{values});
    return joinedByCommas(values);
}

void readScenarioRecord(Vantor_Handler &h, std::string_view record)
{
    std::vector<std::string> values = splitAtCommas(record);
    // Older names may hold commas; everything behind them keeps its distance to the end.
    if (values.size() > length)
        values.erase(values.begin() + firstMember, values.end() - (length - firstMember));
    values.resize(length);
    h.customScenarioReset();
    visitRecord(h, Reader{values.begin()});
    correct(h);
}
