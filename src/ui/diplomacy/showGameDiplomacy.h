#pragma once

#include "ui/framework/list_screen.h"

/// How a country stands with all others: first the player's own. From there it leads to what can be done with each of
/// them, and to the relations of any other country. Escape leads back through the lists that were seen.
class showGameDiplomacy : public ListScreen {
    Q_OBJECT
    NAME_IN_QML(GameDiplomacy)
    BUTTON(Button, more, leaveFor(To::menuSelectDiplomacyMain))
    Q_PROPERTY(double place MEMBER place) // how many of its rows are out of sight above
public:
    using ListScreen::ListScreen;
    void pageShown() override { Q_EMIT returned(view.place, chosenRow()); }

Q_SIGNALS:
    /// Scrolls the list to where it was, and goes on at the row that led away; -1 for none.
    void returned(double place, int row);

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override { open(To::menuSelectMain); }
    void goBackButton() override;
    void deactivated() override { view.place = place; }

private:
    struct View {
        int country = 0, filter = 0;
        double place = 0;
        int chosen = 0; ///< the country whose row was pressed
    };

    bool isOwn() const { return view.country == ownCountry(h).PlayerID; }
    bool comesFromCountry() const;
    /// The list that led to another country's, for the way back.
    void remember(int nextCountry);
    void show(View newView);
    void change(View newView);
    void loadDiplomacyOptions(int country);
    void showTheirs(int country);
    int chosenRow();
    std::vector<int> countriesIn(int filter);
    std::vector<Row> views(const Texts &texts);
    Row rowOf(int country);

    View view;
    std::vector<View> earlier; ///< the lists that led to this one
    double place = 0;
};
