#pragma once

#include "ui/setup/setup_menu.h"

/// A rule that only online worlds have. Its menu serves the creation of a world, and the search for one.
struct WorldRule {
    To menu;
    int searchOption;
    int WorldSearch::*filter;
    int OnlinePlay::*choice;
    Text title;
    std::string (*name)(int option);
    int options;
};

class WorldRuleMenu : public WorldFilterMenu {
    Q_OBJECT
public:
    WorldRuleMenu(Game &runningGame, const WorldRule *itsRule)
        : WorldFilterMenu(runningGame, itsRule->searchOption, itsRule->filter), rule(*itsRule)
    {
    }

protected:
    /// For a new world, what was chosen before is dropped.
    void activated() override;
    void redrawOptions(const Texts &texts) override;

private:
    void choose(int option);

    const WorldRule &rule;
};

void addWorldRuleMenus(Screens &screens);
