#include "ui/multiplayer/paged_list.h"

#include "state/functions.h"

#include <utility>

void PagedList::activated()
{
    isLoading = false; // what was under way ended with the last visit
    if (opener == kind.home)
        shown.reset();
    if (!shown)
        wanted = View();
    play();
    Screen::activated();
    if (wanted)
        start(load(*std::exchange(wanted, std::nullopt)));
}

void PagedList::play()
{
    showEmptiness(isEmpty());
    if (!isEmpty())
        PlaySound(kind.sound, true);
}

Task PagedList::load(View view)
{
    const bool wasEmpty = isEmpty();
    isLoading = true;
    redrawNow();
    int answer = co_await request(view.filter, view.page);
    if (answer == 1 && view.page > pages(total())) { // the list has become shorter
        view.page = pages(total());
        answer = co_await request(view.filter, view.page);
    }
    isLoading = false;
    if (answer != 1) {
        openMessage(refusalMessage(answer),
                    shown ? name() : kind.home); // without rows there is nothing to come back to
        co_return;
    }
    shown = view;
    if (isEmpty() != wasEmpty)
        play();
    redrawNow();
    Q_EMIT fastScrollUp();
    arrived();
}

void PagedList::reloadWithout(int rows)
{
    if (shown)
        wanted = {shown->filter, std::min(shown->page, pages(total() - rows))};
}

void PagedList::redraw(const Texts &texts)
{
    const std::string &filterName = texts[kind.filters[static_cast<std::size_t>(filter()) - 1]];
    title = texts[kind.title];
    back = texts[kind.wayHome];
    subtitle = (kind.total ? texts[*kind.total] : filterName) + ": " + getFormatedAmount(total());
    subtitle.show(shown.has_value());
    emptyText = texts[shown ? kind.nothing : Text::please_wait];
    emptyText.show(!shown || isEmpty());

    const int page = shown ? shown->page : 1;
    const auto turn = [&](Text name, int to) {
        return Row{.title = texts[name],
                   .press = [this, to] { turnTo(to); },
                   .titleRole = Role::Link,
                   .enabled = !isLoading,
                   .visible = shown && to >= 1 && to <= pages(total())};
    };
    Row filterRow{.title = filterName,
                  .press = [this] { leaveFor(kind.filterMenu); },
                  .titleRole = Role::Link,
                  .enabled = !isLoading,
                  .visible = shown && kind.filters.size() > 1};
    tabs.setRows({std::move(filterRow), turn(Text::previous_page, page - 1), turn(Text::next_page, page + 1),
                  turn(Text::reload, page)});
}

void PagedList::UpdatePanel() { DataList.setRows(shown ? pageRows(currentTexts()) : std::vector<Row>()); }

void PagedList::showCard(const HistorySlot &person)
{
    h.card = person;
    open(To::popMultiplayerCheckPlayerInfo);
}
