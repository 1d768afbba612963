#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <span>
#include <vector>

using i64 = std::int64_t;

/// Countries are numbered 1 to 50; 0 is no country.
inline constexpr int countries = 50;
constexpr bool isCountry(int id) { return id >= 1 && id <= countries; }
/// One value per country, by its id.
template <class T> using PerCountry = std::array<T, countries + 1>;

/// An array column of a row. Copies share their values, so that a change made through a loaded row is in the
/// table at once; clone() gives values of one's own. Positions outside read 0, and writing there does nothing:
/// lengths come from files and from other players.
template <class T> class Cells {
public:
    Cells() = default;
    explicit Cells(std::vector<T> list) : values(std::make_shared<std::vector<T>>(std::move(list))) {}
    Cells(std::initializer_list<T> list) : Cells(std::vector<T>(list)) {}
    template <std::size_t N>
    explicit Cells(const std::array<T, N> &list) : Cells(std::vector<T>(list.begin(), list.end()))
    {
    }
    static Cells zeros(std::size_t count) { return Cells(std::vector<T>(count)); }

    /// False for an array that was never set.
    explicit operator bool() const { return values != nullptr; }
    std::size_t size() const { return values ? values->size() : 0; }
    T operator[](std::int64_t at) const { return inside(at) ? (*values)[static_cast<std::size_t>(at)] : T{}; }
    void set(std::int64_t at, T value)
    {
        if (inside(at))
            (*values)[static_cast<std::size_t>(at)] = value;
    }
    operator std::span<const T>() const { return view(); }
    std::span<const T> view() const { return values ? std::span<const T>(*values) : std::span<const T>(); }
    Cells clone() const { return values ? Cells(*values) : Cells(); }
    /// The first entries, one per country; missing ones are 0.
    PerCountry<T> perCountry() const
    {
        PerCountry<T> result{};
        std::copy_n(view().begin(), std::min(size(), result.size()), result.begin());
        return result;
    }

    friend bool operator==(const Cells &a, const Cells &b) { return std::ranges::equal(a.view(), b.view()); }

private:
    bool inside(std::int64_t at) const { return values && at >= 0 && static_cast<std::size_t>(at) < values->size(); }

    std::shared_ptr<std::vector<T>> values;
};
