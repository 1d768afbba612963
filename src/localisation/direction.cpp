#include "localisation/language.h"

static constexpr const char *arabic = "Noto Sans Arabic";
static constexpr const char *comma = ",", *space = "\u00A0"; // where no line breaks

static constexpr LanguageKind languages[] = {
    {1, "English"},
    {2, "العربية", comma, arabic, false},
    {3, "עברית", comma, "Noto Sans Hebrew", false},
    {4, "Español", "."},
    {5, "Türkçe", ".", "Noto Sans", true, "tr"},
    {6, "Tiếng Việt", "."},
    {7, "Русский", space},
    {8, "Indonesia", "."},
    {9, "Română", "."},
    {10, "Français", space},
    {11, "Deutsch", "."},
    {12, "Nederlands", "."},
    {13, "Italiano", "."},
    {14, "Português", space},
    {15, "简体中文", comma, "Noto Sans CJK SC"},
    {16, "বাংলা", comma, "Noto Sans Bengali"},
    {17, "Slovenčina", space},
    {18, "فارسی", comma, arabic, false},
    {19, "Ελληνικά", ".", "Noto Sans", true, "el"},
    {20, "Polski", space},
    {21, "繁體中文", comma, "Noto Sans CJK TC"},
    {22, "اردو", comma, arabic, false},
    {23, "ქართული", space, "Noto Sans Georgian"},
    {24, "Bosanski", "."},
    {25, "Српски", "."},
    {26, "Melayu"},
    {27, "Magyar", space},
    {28, "Čeština", space},
    {29, "Latviešu", space},
    {30, "Azərbaycan", ".", "Noto Sans", true, "az"},
    {31, "Shqip", space},
    {32, "O‘zbek", space},
    {33, "Български", space},
    {35, "ไทย", comma, "Noto Sans Thai"},
    {36, "한국어", comma, "Noto Sans CJK KR"},
    {37, "हिन्दी", comma, "Noto Sans Devanagari"},
    {40, "Português (Brasil)", "."},
};

const LanguageKind &kindOfLanguage(int languageID)
{
    static constexpr LanguageKind none;
    const auto found = std::ranges::find(languages, languageID, &LanguageKind::id);
    return found == std::end(languages) ? none : *found;
}

const LanguageKind &currentLanguage()
{
    return kindOfLanguage(Language::Instance ? Language::Instance->GlobalLanguageVariable() : 1);
}

void Language::LoadFonts()
{
    const LanguageKind &kind = kindOfLanguage(saves.PlayerSettings().langID);
    defaultFont = kind.font;
    isFontLTR = kind.isLTR;
}

bool Language::marksDirection() const { return !kindOfLanguage(currentID).isLTR && !window.isScreenReaderOn(); }

static bool isOneOf(char letter, std::string_view letters) { return letters.find(letter) != letters.npos; }
static bool isLetter(char letter) { return (letter | 0x20) >= 'a' && (letter | 0x20) <= 'z'; }
constexpr std::string_view digits = "0123456789";
constexpr int french = 10; // which has a space before each colon

/// How long the figure is that a text begins with, its signs included: "-$1,234", "12%", "3 / 90". 0 if there is none.
static std::size_t lengthOfFigure(std::string_view text)
{
    constexpr std::string_view perMille = "‰", of = " / ";
    std::size_t length = 0, end = 0;
    while (length < text.size()) {
        const std::string_view rest = text.substr(length);
        if (isOneOf(rest[0], digits))
            end = ++length;
        else if (end && rest[0] == '%')
            end = ++length;
        else if (end && rest.starts_with(perMille))
            end = length += perMille.size();
        else if (end && rest.starts_with(of) && rest.size() > of.size() && isOneOf(rest[of.size()], digits))
            length += of.size();
        else if (isOneOf(rest[0], end ? ".,:/" : "+-$"))
            ++length;
        else
            break;
    }
    return end < text.size() && isLetter(text[end]) ? 0 : end;
}

/// A figure stands there, not the rest of a word or of a name such as "Type 99".
static bool isFigureBehind(std::string_view text)
{
    if (text.ends_with(' '))
        return text.size() < 2 || !isLetter(text[text.size() - 2]);
    return text.empty() || !(isLetter(text.back()) || isOneOf(text.back(), digits) || text.back() == '-');
}

static std::size_t digitsAhead(std::string_view text) { return std::min(text.find_first_not_of(digits), text.size()); }

/// Texts and program write figures the English way, 1,234.5; here they become the language's own. "3.9.5" is none.
static std::string withOwnFigures(std::string_view text, std::string_view thousands)
{
    if (thousands == comma)
        return std::string(text);
    std::string shown;
    while (!text.empty()) {
        const std::size_t length = digitsAhead(text);
        const bool followsPoint = shown.ends_with('.');
        shown += text.substr(0, std::max<std::size_t>(length, 1));
        text.remove_prefix(std::max<std::size_t>(length, 1));
        if (length == 0 || text.empty())
            continue;
        const std::size_t more = digitsAhead(text.substr(1));
        const bool isGroup = text[0] == ',' && more == 3;
        const bool isDecimal = text[0] == '.' && more > 0 && !followsPoint && !text.substr(1 + more).starts_with('.');
        if (isGroup || isDecimal) {
            shown += isGroup ? thousands : comma;
            text.remove_prefix(1);
        }
    }
    return shown;
}

std::string checkLanguageDirection(std::string_view written)
{
    const LanguageKind &language = currentLanguage();
    const std::string withFigures = withOwnFigures(written, language.thousands);
    const std::string_view text = withFigures;
    const bool marks = Language::Instance && Language::Instance->marksDirection() && !text.empty();
    const std::string lineStart = marks ? "\u200F" : "";
    const bool hasOwnComma = marks && language.font == arabic;
    std::string shown = lineStart;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const bool writtenBreak = text.substr(i, 2) == "\\n";
        const std::size_t figure = marks && isFigureBehind(text.substr(0, i)) ? lengthOfFigure(text.substr(i)) : 0;
        i += writtenBreak;
        if (writtenBreak || text[i] == '\n')
            shown += "\n" + lineStart;
        else if (figure > 1) {
            shown += "\u2066" + std::string(text.substr(i, figure)) + "\u2069";
            i += figure - 1;
        } else if (hasOwnComma && text.substr(i, 2) == ", ")
            shown += "،";
        else if (language.id == french && text.substr(i, 2) == ": " && !shown.ends_with(space))
            shown += std::string(space) + ":";
        else if (text[i] != '\\' && !(text[i] == ' ' && shown.ends_with("："))) // a wide colon has its space
            shown += text[i];
    }
    return shown;
}
