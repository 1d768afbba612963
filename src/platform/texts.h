#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

/// Every text of the interface, by the name that assets/languages/keys.txt gives its key, else by the key itself
/// without the leading underscore.
enum class Text : std::uint16_t {
#include "text_names.inc"
};

/// No key at all; its text is empty.
inline constexpr Text noText{0xffff};

/// The families of keys that end in a number.
enum class TextFamily : std::uint16_t {
#define FAMILY(stem) stem,
#include "text_families.inc"
#undef FAMILY
};

/// Keys are numbered from 0 to one below this.
int numberOfTexts();
/// The key of a family with that number; noText when the family has no such number.
Text numbered(TextFamily family, int number);
/// The text with that key in the language files; noText when there is none.
Text textNamed(std::string_view key);
/// What the code calls it.
std::string_view nameOf(Text key);

/// The texts of one language. A key without a text of its own shows the text of the fallback language, else nothing.
class Texts {
public:
    Texts();
    const std::string &operator[](Text key) const;
    const std::string &operator()(TextFamily family, int number) const { return (*this)[numbered(family, number)]; }
    void set(Text key, std::string text) { own[static_cast<std::size_t>(key)] = std::move(text); }
    /// The other texts must outlive these.
    void fallBackTo(const Texts &texts) { fallback = &texts; }

private:
    std::vector<std::string> own;
    const Texts *fallback = nullptr;
};

/// The texts of the current language.
const Texts &currentTexts();
/// Makes these the current texts; they must outlive their use. nullptr: there are none.
void useTexts(const Texts *texts);

/// The current text of a key with its written line breaks (backslash, n) made real ones.
std::string textOf(Text key);
std::string textOf(TextFamily family, int number);

/// The text with its placeholders filled: {name} becomes the value given for it. Names of countries take the form that
/// their sentence needs; _name_forms lists them.
std::string filled(std::string_view text, std::initializer_list<std::pair<std::string_view, std::string>> values);
