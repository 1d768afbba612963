#pragma once

#include "state/cells.h"

/// Countries that belong together, each in a place of its own. Who leaves leaves a gap, and the next to come takes the
/// first one: nobody else moves.
class Members {
public:
    explicit Members(std::size_t room) : taken(room) {}

    bool has(int country) const { return country != nobody && std::ranges::find(taken, country) != taken.end(); }
    int count() const { return static_cast<int>(taken.size() - std::ranges::count(taken, nobody)); }
    bool isFull() const { return std::ranges::find(taken, nobody) == taken.end(); }
    /// The country in each place, or 0.
    const std::vector<int> &places() const { return taken; }

    /// Does nothing for a member, and none is added to a full group.
    void add(int country)
    {
        if (!has(country) && !isFull())
            *std::ranges::find(taken, nobody) = country;
    }
    void remove(int country) { std::ranges::replace(taken, country, nobody); }
    /// Takes any list: what is no country, stands there twice or finds no place is left out.
    void fill(const std::vector<int> &list)
    {
        std::ranges::fill(taken, nobody);
        for (std::size_t place = 0; place < std::min(list.size(), taken.size()); ++place)
            if (const int country = list[place]; isCountry(country) && !has(country))
                taken[place] = country;
    }

    bool operator==(const Members &) const = default;

private:
    static constexpr int nobody = 0;
    std::vector<int> taken;
};
