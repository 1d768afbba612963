#pragma once

#include "news/news.h"
#include "news/tone.h"
#include "state/vantor_handler.h"

// The full reports of a war operation and of an espionage mission, ready to be laid out. Both tell of a
// stored news row (backToNews) or of what the player has just carried out. An empty text is not shown.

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

/// Loads a war news row into the handler; an id without a row loads an empty event.
void loadWarNews(Vantor_Handler &h, int WarID);
/// Rebels become the defender (1000) of an attack on them.
WarResults warResults(Vantor_Handler &h);

/// Loads what the espionage report shows. Gives the outcome whose sound and animation go with it.
int loadSpyResults(Vantor_Handler &h);
/// After an investigation this tells its result and removes the news row.
SpyResults spyResults(Vantor_Handler &h);
/// What a stored mission came to.
SpyResult spyNewsResult(Vantor_Handler &h, int SpyID);
/// The player's country looks for the sender of the spies, once: investigateSpyActivated and
/// investigateSpySuccess.
void investigateSpy(Vantor_Handler &h);

} // namespace News
