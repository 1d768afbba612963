#include "localisation/figures.h"
#include "localisation/language.h"

static constexpr const char *arabic = "Noto Sans Arabic";

static constexpr const char *space = "\u00A0"; // where no line breaks

static constexpr Signs english, indian{.higherGroup = 2, .stop = "।"}, points{.thousands = "."},
    spaces{.thousands = space};
static constexpr Signs german{.thousands = ".", .beforePercent = space};
static constexpr Signs czech{.thousands = space, .beforePercent = space};
static constexpr Signs french{.thousands = space, .beforePercent = space, .colon = "\u00A0: "};
static constexpr Signs turkish{.thousands = ".", .percentFirst = true};
static constexpr Signs ofArabicScript{.comma = "، "}, hungarian{.thousands = space, .yearThenMonth = {". ", "."}};
static constexpr Signs urdu{.comma = "، ", .stop = "۔"};
static constexpr Signs simplified{
    .comma = "，", .colon = "：", .stop = "。", .myriads = {"百万", "万", "亿"}, .yearThenMonth = {"年", "月"}};
static constexpr Signs traditional{
    .comma = "，", .colon = "：", .stop = "。", .myriads = {"百萬", "萬", "億"}, .yearThenMonth = {"年", "月"}};
static constexpr Signs korean{.myriads = {"백만", "만", "억"}, .yearThenMonth = {"년 ", "월"}};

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
    {15, "简体中文", simplified, "Noto Sans CJK SC"},
    {16, "বাংলা", indian, "Noto Sans Bengali"},
    {17, "Slovenčina", czech},
    {18, "فارسی", ofArabicScript, arabic, false},
    {19, "Ελληνικά", points, "Noto Sans", true, "el"},
    {20, "Polski", spaces},
    {21, "繁體中文", traditional, "Noto Sans CJK TC"},
    {22, "اردو", urdu, arabic, false},
    {23, "ქართული", spaces, "Noto Sans Georgian"},
    {24, "Bosanski", points},
    {25, "Српски", points},
    {26, "Melayu"},
    {27, "Magyar", hungarian},
    {28, "Čeština", czech},
    {29, "Latviešu", spaces},
    {30, "Azərbaycan", points, "Noto Sans", true, "az"},
    {31, "Shqip", spaces},
    {32, "O‘zbek", spaces},
    {33, "Български", spaces},
    {35, "ไทย", english, "Noto Sans Thai"},
    {36, "한국어", korean, "Noto Sans CJK KR"},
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

/// A figure stands at that place, not the rest of a word or of a name such as "Type 99" or "في-15".
static bool isFigureAt(std::string_view text, std::size_t place)
{
    const std::string_view before = text.substr(0, place);
    if (before.ends_with(' '))
        return before.size() < 2 || !isLetter(before[before.size() - 2]);
    const bool isHyphen = text[place] == '-' && !before.empty() && (before.back() & 0x80) && !before.ends_with(space);
    return before.empty() ||
           !(isHyphen || isLetter(before.back()) || isOneOf(before.back(), digits) || before.back() == '-');
}

/// Chinese has no spaces between words, and its signs bring their own.
static bool needsNoSpace(std::string_view before, std::string_view after)
{
    const std::string_view last = before.substr(before.size() - std::min<std::size_t>(before.size(), 3));
    const bool isSign = last.starts_with("\xE3\x80") || last.starts_with("\xEF\xBC"); // "。" to "？"
    const auto isWord = [](std::string_view letter) { return letter >= "\xE4" && letter < "\xEA"; };
    return isSign || (isWord(last) && isWord(after));
}

/// A full stop behind a text or figure, not within "3.9.5" or behind an initial.
static bool endsSentence(std::string_view text, std::size_t place)
{
    return text[place] == '.' && place > 0 && !isLetter(text[place - 1]) && text[place - 1] != '.' &&
           (place + 1 == text.size() || isOneOf(text[place + 1], " \n\\"));
}

std::string checkLanguageDirection(std::string_view text)
{
    const Signs &signs = currentLanguage().signs;
    const bool marks = Language::Instance && Language::Instance->marksDirection() && !text.empty();
    const std::string lineStart = marks ? "\u200F" : "";
    std::string shown = lineStart;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const std::string_view pair = text.substr(i, 2);
        const std::size_t figure = marks && isFigureAt(text, i) ? lengthOfFigure(text.substr(i)) : 0;
        if (pair == "\\n" || text[i] == '\n') {
            shown += "\n" + lineStart;
            i += pair == "\\n";
        } else if (figure > 1) {
            shown += "\u2066" + std::string(text.substr(i, figure)) + "\u2069";
            i += figure - 1;
        } else if (pair == ", " || (pair == ": " && !shown.ends_with(space))) {
            shown += pair == ", " ? signs.comma : signs.colon;
            ++i;
        } else if (endsSentence(text, i)) {
            shown += signs.stop;
        } else if (text[i] != '\\' && !(text[i] == ' ' && needsNoSpace(shown, text.substr(i + 1))))
            shown += text[i];
    }
    return withOwnFigures(shown, signs);
}
