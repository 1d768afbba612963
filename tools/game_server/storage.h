#pragma once

#include <array>
#include <charconv>
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

namespace game_server {

/// A struct that can be stored names its members once, for writing and for reading:
///     static void fields(auto &self, auto &&visit) { visit(self.id, self.name); }
template <class T>
concept Stored = requires(T &value)
{
    T::fields(value, [](auto &...) {});
};
template <class T>
concept Number = std::is_integral_v<T> || std::is_enum_v<T>;

/// Writes values one behind the other.
class Writer {
public:
    void operator()(const auto &...values) { (put(values), ...); }
    std::string text;

private:
    void put(const Number auto &number) { text += std::to_string(static_cast<long>(number)) + ' '; }
    void put(const std::string &string)
    {
        put(string.size());
        text += string + '\n';
    }
    template <class A, class B> void put(const std::pair<A, B> &both) { (*this)(both.first, both.second); }
    void put(const Stored auto &value) { value.fields(value, *this); }
    void put(const auto &list)
    {
        put(list.size());
        for (const auto &entry : list)
            put(entry);
    }
};

/// Reads what a Writer has written, in the same order.
class Reader {
public:
    explicit Reader(std::string_view written) : rest(written) {}

    void operator()(auto &...values) { (take(values), ...); }
    /// Everything had its value, and nothing is left over.
    bool isDone() const { return isGood && rest.empty(); }

private:
    template <class T> struct Entry {
        using type = T;
    };
    template <class Key, class T> struct Entry<std::pair<const Key, T>> {
        using type = std::pair<Key, T>;
    };

    void take(Number auto &number)
    {
        long value = 0;
        const auto [end, fault] = std::from_chars(rest.data(), rest.data() + rest.size(), value);
        isGood = isGood && fault == std::errc() && end != rest.data() + rest.size();
        if (isGood)
            rest.remove_prefix(end + 1 - rest.data());
        number = static_cast<std::remove_reference_t<decltype(number)>>(value);
    }
    void take(std::string &string)
    {
        std::size_t length = 0;
        take(length);
        isGood = isGood && length < rest.size();
        if (!isGood)
            return;
        string = rest.substr(0, length);
        rest.remove_prefix(length + 1);
    }
    template <class A, class B> void take(std::pair<A, B> &both) { (*this)(both.first, both.second); }
    void take(Stored auto &value) { value.fields(value, *this); }
    template <class T, std::size_t length> void take(std::array<T, length> &places)
    {
        std::size_t count = 0;
        take(count);
        isGood = isGood && count == length;
        for (T &place : places)
            take(place);
    }
    template <class List> void take(List &list)
    {
        std::size_t count = 0;
        for (take(count); isGood && count > 0; --count) {
            typename Entry<typename List::value_type>::type entry;
            take(entry);
            list.insert(list.end(), std::move(entry));
        }
    }

    std::string_view rest;
    bool isGood = true;
};

/// Texts in the files of a folder. A folder without a name keeps nothing.
class Storage {
public:
    explicit Storage(std::filesystem::path folderPath);

    /// All texts by their names. Throws when one can't be read.
    std::map<std::string, std::string> texts();
    /// Writes the text unless the file has it already. When that fails the log says why, and the next call tries again.
    void keep(const std::string &name, const std::string &text);
    void remove(const std::string &name);

private:
    std::filesystem::path folder;
    std::map<std::string, std::size_t> known; ///< a hash of what each file holds
};

} // namespace game_server
