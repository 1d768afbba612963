#pragma once

#include "ui/multiplayer/paged_list.h"

/// A list of persons and how well they play.
class PeopleList : public PagedList {
    Q_OBJECT
    NAME_IN_QML(PeopleList)
    CONTROL(List, columns)
public:
    using PagedList::PagedList;
    const char *sharedPage() const override { return "PeoplePage"; }

protected:
    void redraw(const Texts &texts) override;
    Row rowOf(const HistorySlot &person, const Texts &texts) const;
};

// What each list tells about a person, in the form of a profile.
HistorySlot profileOf(const TblMultiplayerFriends &row);
HistorySlot profileOf(const TblMultiplayerPlayersList &row);
