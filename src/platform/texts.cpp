#include "platform/texts.h"

#include <algorithm>
#include <unordered_map>

namespace {

struct Key {
    std::string_view key, name;
    TextFamily family;
    int number;
};

constexpr Key keys[] = {
#define KEY(key, name, family, number) {key, name, TextFamily::family, number},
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
    static const auto byKey = [] {
        std::unordered_map<std::string_view, Text> map;
        for (std::size_t i = 0; i < std::size(keys); ++i)
            map.emplace(keys[i].key, static_cast<Text>(i));
        return map;
    }();
    const auto found = byKey.find(key);
    return found == byKey.end() ? noText : found->second;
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

/// The cells of the row of _name_forms that begins with that word.
static std::vector<std::string_view> rowOfForms(std::string_view first)
{
    const std::string_view table = currentTexts()[Text::name_forms];
    const auto begin = table.find("\n" + std::string(first) + " | ");
    std::vector<std::string_view> cells;
    if (begin == table.npos)
        return cells;
    std::string_view row = table.substr(begin + 1, table.find('\n', begin + 1) - begin - 1);
    for (auto end = row.find(" | "); end != row.npos; end = row.find(" | ")) {
        cells.push_back(row.substr(0, end));
        row.remove_prefix(end + 3);
    }
    cells.push_back(row);
    return cells;
}

/// "the Philippines", or "der Philippinen" where a sentence has "{des countryName}". Several names take theirs each.
static std::string formOf(const std::string &name, const std::string &kind)
{
    if (const auto comma = name.find(", "); comma != name.npos)
        return formOf(name.substr(0, comma), kind) + ", " + formOf(name.substr(comma + 2), kind);
    const auto kinds = rowOfForms("Name"), forms = rowOfForms(name);
    const auto column = static_cast<std::size_t>(std::ranges::find(kinds, kind) - kinds.begin());
    return column < forms.size() ? std::string(forms[column]) : name;
}

using Values = std::initializer_list<std::pair<std::string_view, std::string>>;

static std::string valueOf(std::string_view placeholder, const Values &values, bool beginsSentence)
{
    const std::size_t key = placeholder.rfind(' ') + 1;
    const auto value = std::ranges::find(values, placeholder.substr(key), &Values::value_type::first);
    if (value == values.end())
        return "{" + std::string(placeholder) + "}";
    std::string form = formOf(value->second, std::string(placeholder.substr(0, key)) + "…");
    if (beginsSentence && form != value->second && form[0] >= 'a' && form[0] <= 'z')
        form[0] = static_cast<char>(form[0] - 'a' + 'A');
    return form;
}

std::string filled(std::string_view text, Values values)
{
    std::string said;
    for (std::size_t open, close;
         (open = text.find('{')) != text.npos && (close = text.find('}', open)) != text.npos;) {
        said += text.substr(0, open);
        const bool beginsSentence = said.empty() || said.ends_with('\n') || said.ends_with(". ");
        said += valueOf(text.substr(open + 1, close - open - 1), values, beginsSentence);
        text.remove_prefix(close + 1);
    }
    return said.append(text);
}
