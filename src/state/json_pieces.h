#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

/// Takes a JSON text apart piece by piece, in place and without recursion: a text may be nested as deep as it likes.
/// Numbers that are no whole 64-bit ones are pieces too, told apart by their type.
class JsonPieces {
public:
    enum class Type { Null, Bool, Number, OtherNumber, Text, Name, ObjectStart, ObjectEnd, ArrayStart, ArrayEnd };

    /// The text is changed while it is read, and must outlive the pieces.
    explicit JsonPieces(std::string &text) : start(text.data()), at(text.data()), end(text.data() + text.size()) {}

    Type type = Type::Null;
    std::int64_t number = 0;
    bool truth = false;
    std::string_view text;

    /// Goes to the next piece; false when the text is broken or over.
    bool next();
    /// True when the whole text has been read without a fault.
    bool finished();
    std::size_t position() const { return static_cast<std::size_t>(at - start); }

private:
    bool take(Type newType) { return type = newType, true; }
    void skipSpace();
    bool value();
    bool word(std::string_view expected, Type newType);
    bool numeral();
    bool string();
    bool escape(char *&to);
    bool codePoint(char *&to);
    bool open(Type newType);
    bool close();

    char *start, *at, *end;
    std::vector<bool> objects; ///< for each open bracket: is it an object?
    bool fresh = true;         ///< no value yet since the last opening bracket, comma or colon
    bool named = false;        ///< a name has been read and its value comes next
    bool opened = false;       ///< the last piece opened a bracket
};
