#include "platform/texts.h"

#include <unordered_map>

namespace {

struct Key {
    std::string_view name;
    TextFamily family;
    int number;
};

constexpr Key keys[] = {
#define KEY(key, family, number) {key, TextFamily::family, number},
#include "text_keys.inc"
#undef KEY
};

constexpr int familyAndNumber(TextFamily family, int number) { return static_cast<int>(family) << 16 | number; }

} // namespace

int numberOfTexts() { return std::size(keys); }

Text numbered(TextFamily family, int number)
{
    static const auto byNumber = [] {
        std::unordered_map<int, Text> map;
        for (std::size_t i = 0; i < std::size(keys); ++i)
            if (keys[i].family != TextFamily::none)
                map.emplace(familyAndNumber(keys[i].family, keys[i].number), static_cast<Text>(i));
        return map;
    }();
    if (number < 0 || number > 0xffff)
        return noText;
    const auto found = byNumber.find(familyAndNumber(family, number));
    return found == byNumber.end() ? noText : found->second;
}

Text textNamed(std::string_view key)
{
    static const auto byName = [] {
        std::unordered_map<std::string_view, Text> map;
        for (std::size_t i = 0; i < std::size(keys); ++i)
            map.emplace(keys[i].name, static_cast<Text>(i));
        return map;
    }();
    const auto found = byName.find(key);
    return found == byName.end() ? noText : found->second;
}

std::string_view nameOf(Text key) { return key == noText ? "" : keys[static_cast<std::size_t>(key)].name; }

Texts::Texts() : own(numberOfTexts()) {}

const std::string &Texts::operator[](Text key) const
{
    static const std::string empty;
    if (key == noText)
        return empty;
    const std::string &text = own[static_cast<std::size_t>(key)];
    return text.empty() && fallback ? (*fallback)[key] : text;
}

static const Texts noTexts;
static const Texts *current = &noTexts;

const Texts &currentTexts() { return *current; }
void useTexts(const Texts *texts) { current = texts ? texts : &noTexts; }

std::string textOf(Text key)
{
    std::string text = currentTexts()[key];
    for (auto at = text.find("\\n"); at != std::string::npos; at = text.find("\\n", at + 1))
        text.replace(at, 2, "\n");
    return text;
}

std::string textOf(TextFamily family, int number) { return textOf(numbered(family, number)); }

/// A name may need another form within a sentence: "the Philippines", "von der Türkei". The language lists them in
/// _name_forms, as "|Philippines=the Philippines|" or with the word before it, as "|von Türkei=von der Türkei|".
static std::string formOf(const std::string &phrase)
{
    const std::string &forms = currentTexts()[Text::name_forms];
    const auto entry = forms.find("|" + phrase + "=");
    if (entry == std::string::npos)
        return "";
    const auto begin = entry + phrase.size() + 2;
    return forms.substr(begin, forms.find('|', begin) - begin);
}

/// Gives the name that was filled in there its form, with a capital at the beginning of a sentence. Returns where it
/// ends.
static std::size_t joinName(std::string &text, std::size_t name, std::size_t end)
{
    const std::size_t wordBefore = name < 2 ? name : text.find_last_of(" \n", name - 2) + 1;
    for (const std::size_t begin : {wordBefore, name}) {
        std::string form = formOf(text.substr(begin, end - begin));
        if (form.empty())
            continue;
        const bool beginsSentence = begin == 0 || text[begin - 1] == '\n' || (begin > 1 && text[begin - 2] == '.');
        if (beginsSentence && form[0] >= 'a' && form[0] <= 'z')
            form[0] = static_cast<char>(form[0] - 'a' + 'A');
        text.replace(begin, end - begin, form);
        return begin + form.size();
    }
    return end;
}

std::string filled(std::string text, std::initializer_list<std::pair<std::string_view, std::string>> values)
{
    for (const auto &[name, value] : values) {
        const std::string placeholder = "{" + std::string(name) + "}";
        for (auto at = text.find(placeholder); at != std::string::npos; at = text.find(placeholder, at)) {
            text.replace(at, placeholder.size(), value);
            at = joinName(text, at, at + value.size());
        }
    }
    return text;
}
