#pragma once

#include "ui/framework/list_screen.h"

#include <optional>

/// A list that the game server keeps: one page of it at a time, perhaps under a filter. Opened from its home it loads
/// the first page; back from anywhere else it stands as it was left. The rows stay until others have come.
class PagedList : public ListScreen {
    Q_OBJECT
public:
    struct Kind {
        To home; ///< where it is opened, and where it leads back to
        Text wayHome, title;
        Text nothing;              ///< said of an empty list
        std::vector<Text> filters; ///< their names, from filter 1 on
        To filterMenu{};           ///< when there are several
        std::optional<Text> total; ///< the name of the number of rows, unless it is the filter's
        int pageSize = 10;
        const char *sound = "";
    };
    PagedList(Game &runningGame, Kind listKind) : ListScreen(runningGame), kind(std::move(listKind)) {}

    const Kind kind;
    int filter() const { return shown ? shown->filter : 1; }
    /// When the list opens again, it loads the first page under that filter.
    void choose(int newFilter) { wanted = {newFilter, 1}; }
    /// Loads the page anew when the list opens again; a row of it has gone.
    void reloadWithout(int rows);

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() final;
    void goBack() override { open(kind.home); }

    virtual Answer request(int filter, int page) = 0;
    /// How many rows the server has under the filter.
    virtual int total() const = 0;
    virtual std::vector<Row> pageRows(const Texts &texts) = 0;
    /// A page is there.
    virtual void arrived() {}

    bool isEmpty() const { return shown && total() == 0; }
    /// Shows the card of a person, which leads back here.
    void showCard(const HistorySlot &person);

private:
    struct View {
        int filter = 1, page = 1;
    };
    Task load(View view);
    void turnTo(int page) { start(load({filter(), page})); }
    int pages(int rows) const { return std::max(1, (rows + kind.pageSize - 1) / kind.pageSize); }
    void play();

    std::optional<View> shown, wanted;
    bool isLoading = false;
};
