#include "localisation/language.h"

static constexpr const char *arabic = "Noto Sans Arabic";

static constexpr const char *space = "\u00A0"; // where no line breaks

static constexpr Signs english, indian{.higherGroup = 2}, points{.thousands = "."}, spaces{.thousands = space};
static constexpr Signs german{.thousands = ".", .beforePercent = space};
static constexpr Signs czech{.thousands = space, .beforePercent = space};
static constexpr Signs french{.thousands = space, .beforePercent = space, .colon = "\u00A0: "};
static constexpr Signs turkish{.thousands = ".", .percentFirst = true};
static constexpr Signs ofArabicScript{.comma = "، "}, chinese{.comma = "，", .colon = "："};

static constexpr LanguageKind languages[] = {
    {1, "English"},
    {2, "العربية", ofArabicScript, arabic, false},
    {3, "עברית", english, "Noto Sans Hebrew", false},
    {4, "Español", german},
    {5, "Türkçe", turkish, "Noto Sans", true, "tr"},
    {6, "Tiếng Việt", points},
    {7, "Русский", spaces},
    {8, "Indonesia", points},
    {9, "Română", points},
    {10, "Français", french},
    {11, "Deutsch", german},
    {12, "Nederlands", points},
    {13, "Italiano", points},
    {14, "Português", spaces},
    {15, "简体中文", chinese, "Noto Sans CJK SC"},
    {16, "বাংলা", indian, "Noto Sans Bengali"},
    {17, "Slovenčina", czech},
    {18, "فارسی", ofArabicScript, arabic, false},
    {19, "Ελληνικά", points, "Noto Sans", true, "el"},
    {20, "Polski", spaces},
    {21, "繁體中文", chinese, "Noto Sans CJK TC"},
    {22, "اردو", ofArabicScript, arabic, false},
    {23, "ქართული", spaces, "Noto Sans Georgian"},
    {24, "Bosanski", points},
    {25, "Српски", points},
    {26, "Melayu"},
    {27, "Magyar", spaces},
    {28, "Čeština", czech},
    {29, "Latviešu", spaces},
    {30, "Azərbaycan", points, "Noto Sans", true, "az"},
    {31, "Shqip", spaces},
    {32, "O‘zbek", spaces},
    {33, "Български", spaces},
    {35, "ไทย", english, "Noto Sans Thai"},
    {36, "한국어", english, "Noto Sans CJK KR"},
    {37, "हिन्दी", indian, "Noto Sans Devanagari"},
    {40, "Português (Brasil)", points},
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
constexpr std::string_view digits = "0123456789", perMille = "‰";

/// How long the figure is that a text begins with, its signs included: "-$1,234", "12%", "3 / 90". 0 if there is none.
static std::size_t lengthOfFigure(std::string_view text)
{
    constexpr std::string_view of = " / ";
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

/// "1234567" becomes "1,234,567".
static std::string grouped(std::string number, std::string_view sign, std::size_t higherGroup)
{
    std::size_t at = number.size();
    for (std::size_t group = 3; at > group; group = higherGroup)
        number.insert(at -= group, sign);
    return number;
}

/// "1,234.5" with the signs of the language. What is no such figure stays as it is: "3.9.5", "5,12".
static std::string withSigns(std::string_view written, const Signs &signs)
{
    const std::size_t point = std::min(written.find('.'), written.size());
    std::string whole(written.substr(0, point)), decimals(written.substr(point)), bare = whole;
    std::erase(bare, ',');
    if (decimals.find_first_of(".,", 1) != decimals.npos || (bare != whole && grouped(bare, ",", 3) != whole))
        return std::string(written);
    if (bare != whole)
        whole = grouped(bare, signs.thousands, signs.higherGroup);
    if (!decimals.empty() && signs.thousands != std::string_view(","))
        decimals[0] = ',';
    return whole + decimals;
}

/// Texts and program write figures the English way, 1,234.5 and 12%; here they become the language's own.
static std::string withOwnFigures(std::string_view text, const Signs &signs)
{
    std::string shown;
    const auto take = [&text](std::size_t length) {
        const std::string_view taken = text.substr(0, length);
        text.remove_prefix(taken.size());
        return taken;
    };
    while (!text.empty()) {
        if (!isOneOf(text[0], digits)) {
            shown += take(1);
            continue;
        }
        const bool isName = !shown.empty() && isLetter(shown.back()); // "M1.2"
        const std::size_t run = std::min(text.find_first_not_of("0123456789.,"), text.size());
        const std::string_view number = take(text.substr(0, run).find_last_of(digits) + 1);
        const std::string figure = isName ? std::string(number) : withSigns(number, signs);
        const std::string_view percent = take(text.starts_with('%')        ? 1
                                              : text.starts_with(perMille) ? perMille.size()
                                                                           : 0);
        if (signs.percentFirst)
            shown.append(percent).append(figure);
        else
            shown.append(figure).append(percent.empty() ? "" : signs.beforePercent).append(percent);
    }
    return shown;
}

/// Chinese signs have their space.
static bool endsInWideSign(std::string_view text)
{
    return std::ranges::any_of(std::array{"。", "，", "："}, [&](const char *sign) { return text.ends_with(sign); });
}

std::string checkLanguageDirection(std::string_view text)
{
    const Signs &signs = currentLanguage().signs;
    const bool marks = Language::Instance && Language::Instance->marksDirection() && !text.empty();
    const std::string lineStart = marks ? "\u200F" : "";
    std::string shown = lineStart;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const std::string_view pair = text.substr(i, 2);
        const std::size_t figure = marks && isFigureBehind(text.substr(0, i)) ? lengthOfFigure(text.substr(i)) : 0;
        if (pair == "\\n" || text[i] == '\n') {
            shown += "\n" + lineStart;
            i += pair == "\\n";
        } else if (figure > 1) {
            shown += "\u2066" + std::string(text.substr(i, figure)) + "\u2069";
            i += figure - 1;
        } else if (pair == ", " || (pair == ": " && !shown.ends_with(space))) {
            shown += pair == ", " ? signs.comma : signs.colon;
            ++i;
        } else if (text[i] != '\\' && !(text[i] == ' ' && endsInWideSign(shown)))
            shown += text[i];
    }
    return withOwnFigures(shown, signs);
}
