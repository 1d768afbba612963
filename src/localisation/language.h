#pragma once

#include "localisation/language_files.h"
#include "platform/texts.h"
#include "state/save_manager.h"

#include <functional>
#include <memory>

/// A screen, menu or pop-up: whatever shows texts.
class ILanguageChangeBase {
public:
    virtual ~ILanguageChangeBase() = default;
    /// Redraws with these texts, if a redraw is due.
    virtual void ChangeLanguage(const Texts &texts) = 0;
};

/// The words for a million, ten thousand and a hundred million in languages that count in the latter two.
struct Myriads {
    std::string_view million, tenThousand, hundredMillion;
};

/// How a language writes figures, and what joins texts.
struct Signs {
    const char *thousands = ","; ///< where it is no comma, one stands before decimals
    const char *beforePercent = "";
    bool percentFirst = false;
    std::size_t higherGroup = 3; ///< digits between the signs above the thousands
    const char *comma = ", ", *colon = ": ", *stop = ".";
    Myriads myriads = {};
    const char *yearThenMonth[2] = {}; ///< what follows each in a date; without it, "10/1979"
};

/// What a language calls itself, so that its speakers find it, and how it is written.
struct LanguageKind {
    int id = 0;
    const char *ownName = "";
    Signs signs = {};
    const char *font = "Noto Sans";
    bool isLTR = true;
    const char *locale = "en"; ///< where capitals differ from English
};

/// The language with that id; one without a name when there is none.
const LanguageKind &kindOfLanguage(int languageID);
/// The current one; English where no languages run.
const LanguageKind &currentLanguage();

/// What the languages need from the window.
struct LanguageWindow {
    std::function<void()> activateStartScreen;
    std::function<bool()> isScreenReaderOn;
};

/// The languages of the game, the current one, and the screens that show it.
class Language {
public:
    Language(LanguageContainers languageContainers, SaveManager &saveManager, LanguageWindow languageWindow);
    ~Language();
    Language(const Language &) = delete;
    Language &operator=(const Language &) = delete;

    /// The languages of the running program; a second one only logs a warning.
    static Language *Instance;

    /// Shows the saved language on the start screen. Once, when all screens are there.
    void start();
    /// The player picks a language: it is shown, saved, and its font chosen.
    void setLanguage(int languageID);

    /// Shows a language without saving it.
    void FinalSettings(int languageID);
    /// Opens the start screen, then redraws.
    void UpdateUI();
    /// Every registered screen redraws if it has a redraw due. Meanwhile screens may register and set the language.
    void updateScreenLanguage();

    int GlobalLanguageVariable() const { return currentID; }
    /// The saved one's name for machines, such as "de".
    std::string code() const;
    /// Makes a language current without a redraw. An id of no language shows English.
    void setGlobalLanguageVariable(int languageID);
    /// Whether lines need a mark to run from right to left. A screen reader would speak it.
    bool marksDirection() const;

    /// Chooses font and direction of the saved language.
    void LoadFonts();
    std::string defaultFont = LanguageKind().font; ///< a font family
    bool isFontLTR = true;

    /// In the order of registration; they live as long as the program.
    std::vector<ILanguageChangeBase *> languageChangeBases;
    /// Told the language's id after its font has been chosen.
    std::vector<std::function<void(int)>> onLanguageChanged;

private:
    const Texts &textsIn(int languageID);
    void tellListeners(int languageID) const;

    SaveManager &saves;
    LanguageWindow window;
    LanguageContainers files;
    std::array<std::unique_ptr<Texts>, std::tuple_size_v<LanguageContainers>> language; ///< by id, those read so far
    int currentID = 0;
};

/// The name of a language, in the current one.
std::string getLanguageText(int languageID);

/// A whole line or page made ready to be shown: written line breaks become real ones, other backslashes go. Lines of a
/// right-to-left language run that way even when they begin with a foreign name, and figures keep their signs in place.
std::string checkLanguageDirection(std::string_view text);
