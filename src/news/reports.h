#pragma once

#include "news/news.h"
#include "news/tone.h"
#include "state/world.h"

// The full reports of a war operation and of an espionage mission, ready to be laid out. Both tell of a row of the news
// or of what the player has just carried out. An empty text is not shown.

struct ReportSide {
    std::string picture, name, caption;
};

struct Figure {
    std::string text;
    std::string spoken; ///< for a screen reader: the figure with what it counts and for whom
    Tone tone = Tone::neutral;
};

struct WarReportLine {
    std::string label, picture;
    Figure attacker, defender;
};

struct WarResults {
    std::string title, subTitle, outcome;
    ReportSide attacker, defender;
    std::vector<WarReportLine> lines;
    std::string missiles, damage, superPowers;
    bool canAttackAgain = false; ///< rebels are left
};

struct SpyFinding {
    std::string picture; ///< may be empty
    std::string label, value;
};

struct SpyResults {
    std::string title, outcome;
    ReportSide sender, target;
    std::vector<SpyFinding> findings; ///< what successful spies bring home
    bool canInvestigate = false;
    std::string investigation; ///< what an investigation has brought
};

namespace News {

WarResults warResults(const World &world, WarEvent event, bool fromNews);

/// What the player's own spies have achieved.
SpyResults spyResults(const World &world, SpyReport report);
/// What unknown ones have done to his country. `investigation` is one of investigation::.
SpyResults spyNewsResults(const World &world, const SpyReport &report, int investigation);

} // namespace News
