#include "localisation/language.h"

static constexpr const char *arabic = "Noto Sans Arabic";

static constexpr LanguageKind languages[] = {
    {1, "English"},
    {2, "العربية", arabic, false},
    {3, "עברית", "Noto Sans Hebrew", false},
    {4, "Español"},
    {5, "Türkçe"},
    {6, "Tiếng Việt"},
    {7, "Русский"},
    {8, "Indonesia"},
    {9, "Română"},
    {10, "Français"},
    {11, "Deutsch"},
    {12, "Nederlands"},
    {13, "Italiano"},
    {14, "Português"},
    {15, "简体中文", "Noto Sans CJK SC"},
    {16, "বাংলা", "Noto Sans Bengali"},
    {17, "Slovenčina"},
    {18, "فارسی", arabic, false},
    {19, "Ελληνικά"},
    {20, "Polski"},
    {21, "繁體中文", "Noto Sans CJK TC"},
    {22, "اردو", arabic, false},
    {23, "ქართული", "Noto Sans Georgian"},
    {24, "Bosanski"},
    {25, "Српски"},
    {26, "Melayu"},
    {27, "Magyar"},
    {28, "Čeština"},
    {29, "Latviešu"},
    {30, "Azərbaycan"},
    {31, "Shqip"},
    {32, "O‘zbek"},
    {33, "Български"},
    {35, "ไทย", "Noto Sans Thai"},
    {36, "한국어", "Noto Sans CJK KR"},
    {37, "हिन्दी", "Noto Sans Devanagari"},
    {40, "Português (Brasil)"},
};

const LanguageKind &kindOfLanguage(int languageID)
{
    static constexpr LanguageKind none;
    const auto found = std::ranges::find(languages, languageID, &LanguageKind::id);
    return found == std::end(languages) ? none : *found;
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

std::string checkLanguageDirection(std::string_view text)
{
    const bool marks = Language::Instance && Language::Instance->marksDirection() && !text.empty();
    const std::string lineStart = marks ? "\u200F" : "";
    const bool hasOwnComma = marks && kindOfLanguage(Language::Instance->GlobalLanguageVariable()).font == arabic;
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
        else if (text[i] != '\\')
            shown += text[i];
    }
    return shown;
}
