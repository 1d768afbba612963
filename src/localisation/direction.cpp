#include "localisation/language.h"

namespace {

struct Font {
    int languageID;
    const char *family;
    bool isLTR;
};

/// Languages that the default font cannot write, or not as their readers expect.
constexpr Font fonts[] = {
    {2, "Noto Sans Arabic", false},      {3, "Noto Sans Hebrew", false},   {15, "Noto Sans CJK SC", true},
    {16, "Noto Sans Bengali", true},     {18, "Noto Sans Arabic", false},  {21, "Noto Sans CJK TC", true},
    {22, "Noto Sans Arabic", false},     {23, "Noto Sans Georgian", true}, {35, "Noto Sans Thai", true},
    {36, "Noto Sans CJK KR", true},      {37, "Noto Sans Devanagari", true},
};

const Font &fontOf(int languageID)
{
    static constexpr Font usual{0, "Noto Sans", true};
    const auto found = std::ranges::find(fonts, languageID, &Font::languageID);
    return found == std::end(fonts) ? usual : *found;
}

bool isLatin(char letter) { return (letter | 0x20) >= 'a' && (letter | 0x20) <= 'z'; }

/// The first byte of a Hebrew or Arabic letter.
bool isFromRightToLeft(char byte) { return byte >= '\xD6' && byte <= '\xDF'; }

/// Such as "has" or "from". Names in Latin letters have none.
bool hasSmallWord(std::string_view text)
{
    const auto isSmall = [](char letter) { return letter >= 'a' && letter <= 'z'; };
    for (auto word = text.begin(); word != text.end();) {
        const auto wordEnd = std::find(word, text.end(), ' ');
        if (wordEnd - word > 2 && std::all_of(word, wordEnd, isSmall))
            return true;
        word = wordEnd == text.end() ? wordEnd : wordEnd + 1;
    }
    return false;
}

/// English that stands in for a missing translation, perhaps with translated names in it.
bool isEnglish(std::string_view text)
{
    return std::ranges::any_of(text, isLatin) && (std::ranges::none_of(text, isFromRightToLeft) || hasSmallWord(text));
}

} // namespace

void Language::LoadFonts()
{
    const Font &font = fontOf(saves.PlayerSettings().langID);
    defaultFont = font.family;
    isFontLTR = font.isLTR;
}

bool Language::marksDirection() const { return !fontOf(currentID).isLTR && !window.isScreenReaderOn(); }

std::string checkLanguageDirection(std::string_view text)
{
    const bool marks = Language::Instance && Language::Instance->marksDirection() && !text.empty();
    const std::string lineStart = !marks ? "" : isEnglish(text) ? "\u200E" : "\u200F";
    std::string shown = lineStart;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const bool writtenBreak = text.substr(i, 2) == "\\n";
        i += writtenBreak;
        if (writtenBreak || text[i] == '\n')
            shown += "\n" + lineStart;
        else if (text[i] != '\\')
            shown += text[i];
    }
    return shown;
}
