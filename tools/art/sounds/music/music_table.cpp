#include "sounds/music/music_table.h"

#include "sounds/music/parts.h"
#include "table/table.h"

namespace {

/// "bass 43 0.7 xx-x"; whoever has no form always plays.
Player playerOf(const Entry &text)
{
    const std::vector<Entry> words = text.words(3, 4);
    if (!parts().contains(words[0].text))
        words[0].refuse("nobody can play this");
    const std::string form = words.size() > 3 ? words[3].text : "x";
    if (form.find_first_not_of("x-") != std::string::npos)
        words[3].refuse("only x and - are expected here");
    return {words[0].text, words[1].whole(0, 127), words[2].number(0, 10), form};
}

std::vector<int> notesOf(const Entry &text, std::size_t fewest)
{
    std::vector<int> notes;
    for (const Entry &word : text.words(fewest, 7))
        notes.push_back(word.whole(0, 11));
    return notes;
}

/// "5+"
Chord chordOf(Entry text)
{
    const bool isRich = text.text.ends_with('+');
    if (isRich)
        text.text.pop_back();
    return {text.whole(0, 6), isRich};
}

/// "NAME | SECONDS | scale | tune | chords"
Style styleOf(const Entry &line, const std::vector<Entry> &columns)
{
    if (columns.size() != 5)
        line.refuse("a style has five columns");
    Style style{line.text, columns[1].number(0.5, 60), notesOf(columns[2], 7), notesOf(columns[3], 3), {}, {}};
    for (const Entry &chord : columns[4].words(1, 99))
        style.chords.push_back(chordOf(chord));
    return style;
}

} // namespace

Styles readMusic(const std::filesystem::path &table)
{
    Styles styles;
    Style *style = nullptr;
    for (const Entry &line : readTable(table)) {
        if (const std::vector<Entry> columns = line.split('|'); columns.size() > 1) {
            style = &(styles[columns[0].text] = styleOf(line, columns));
            continue;
        }
        if (!style)
            line.refuse("a style comes before its players");
        style->players.push_back(playerOf(line));
        style->recipe += '\n' + line.text;
    }
    return styles;
}
