#include "localisation/language.h"
#include "platform/log.h"
#include "support/world.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

std::string table(const std::string &strings) { return "<resources>" + strings + "</resources>"; }

LanguageContainers smallLanguages()
{
    LanguageContainers files;
    files[1].xmlTextAsset = table("<string name='_BACK'>Back</string><string name='_TEXT_LANG_1'>English</string>"
                                  "<string name='_TEXT_LANG_14'>Portuguese</string>"
                                  "<string name='_TEXT_LANG_29'>Latvian</string>");
    files[2].xmlTextAsset = table("<string name='_BACK'>رجوع</string>");
    files[11].xmlTextAsset =
        table("<string name='_BACK'>Zurück</string><string name='_TEXT_LANG_29'>Lettisch</string>");
    return files;
}

/// Languages with a window that only counts.
struct TestLanguages {
    explicit TestLanguages(const LanguageContainers &files = smallLanguages()) : language(files, saves, window()) {}

    LanguageWindow window()
    {
        return {[this] { ++startScreens; }, [this] { return screenReader; }};
    }

    TestFolder folder;
    SaveManager saves{folder.path};
    int startScreens = 0;
    bool screenReader = false;
    Language language;
};

struct TestScreen : ILanguageChangeBase {
    explicit TestScreen(std::function<void(const Texts &)> redraw) : change(std::move(redraw)) {}
    void ChangeLanguage(const Texts &texts) override { change(texts); }
    std::function<void(const Texts &)> change;
};

} // namespace

TEST(LanguageFile, GivesTheTextOfItsStringElements)
{
    const struct {
        const char *xml, *back;
    } cases[] = {
        {"<resources><string name='_BACK'>Fish &amp; chips</string></resources>", "Fish & chips"},
        {"<resources><string name='_BACK'>a <b>bold</b> <i>word</i></string></resources>", "a bold word"},
        {"<resources><string name='_BACK'>first</string><string name='_BACK'>last</string></resources>", "last"},
        {"<resources><String name='_BACK'>x</String><string Name='_BACK'>x</string></resources>", "English"},
        {"<resources><string name='_back'>x</string><group><string name='_BACK'>x</string></group></resources>",
         "English"},
        {"<other><string name='_BACK'>x</string></other>", "English"},
        {"<!DOCTYPE r [<!ENTITY e SYSTEM '/etc/hostname'>]><resources><string name='_BACK'>&e;</string></resources>",
         "&e;"},
    };
    for (const auto &[xml, back] : cases) {
        LanguageContainers files;
        files[1].xmlTextAsset = table("<string name='_BACK'>English</string>");
        files[5].xmlTextAsset = xml;
        TestLanguages t(files);
        t.language.setGlobalLanguageVariable(5);
        EXPECT_EQ(currentTexts()[Text::back], back) << xml;
    }
}

TEST(LanguageFile, ADamagedOneIsLoggedAndShowsEnglish)
{
    std::vector<std::string> log;
    listenToLog([&](const std::string &line) { log.push_back(line); });
    LanguageContainers files = smallLanguages();
    files[10] = {"10-fr", "<resources><string name='_BACK'>Retour</string><string"};
    TestLanguages t(files);
    t.language.setGlobalLanguageVariable(10);
    listenToLog({});
    EXPECT_THAT(log, ElementsAre(testing::HasSubstr("10-fr")));
    EXPECT_EQ(currentTexts()[Text::back], "Back");
    t.language.setGlobalLanguageVariable(11);
    EXPECT_EQ(currentTexts()[Text::back], "Zurück");
}

TEST(Language, AnIdOfNoLanguageShowsEnglish)
{
    TestLanguages t;
    for (int id : {-1, 0, 34, 38, 39, 41, 1000}) {
        t.language.setGlobalLanguageVariable(id);
        EXPECT_EQ(currentTexts()[Text::back], "Back") << id;
    }
}

TEST(Language, NamesLanguagesInTheCurrentOne)
{
    TestLanguages t;
    t.language.setGlobalLanguageVariable(11);
    EXPECT_EQ(getLanguageText(29), "Lettisch");
    EXPECT_EQ(getLanguageText(40), "Portuguese (Brazil)");
    for (int id : {0, 34, 38, 39, -5})
        EXPECT_EQ(getLanguageText(id), "English") << id;
}

TEST(Language, ABroadcastReachesScreensThatJoinItAndFollowsTheCurrentLanguage)
{
    TestLanguages t;
    std::vector<std::string> shown;
    TestScreen late([&](const Texts &texts) { shown.push_back("late " + texts[Text::back]); });
    TestScreen first([&](const Texts &texts) {
        shown.push_back("first " + texts[Text::back]);
        t.language.setGlobalLanguageVariable(11);
        t.language.languageChangeBases.push_back(&late);
    });
    t.language.languageChangeBases = {&first};
    t.language.FinalSettings(1);
    EXPECT_THAT(shown, ElementsAre("first Back", "late Zurück"));
    EXPECT_EQ(t.startScreens, 1);
}

TEST(Language, AChosenLanguageIsShownThenSavedThenAnnounced)
{
    TestLanguages t;
    std::vector<std::string> events;
    TestScreen screen([&](const Texts &texts) {
        events.push_back(texts[Text::back] + " while " + std::to_string(t.saves.PlayerSettings().langID) + " is saved");
    });
    t.language.languageChangeBases = {&screen};
    t.language.onLanguageChanged.push_back(
        [&](int id) { events.push_back(std::to_string(id) + " in " + t.language.defaultFont); });
    t.language.setLanguage(2);
    EXPECT_THAT(events, ElementsAre("رجوع while 1 is saved", "2 in Noto Sans Arabic"));
    EXPECT_FALSE(t.language.isFontLTR);
    EXPECT_EQ(SaveManager(t.folder.path).PlayerSettings().langID, 2);
}

TEST(Language, StartsWithTheSavedOneEvenIfItHasNoTexts)
{
    TestLanguages t;
    t.saves.PlayerSettings().langID = 77;
    t.language.start();
    EXPECT_EQ(currentTexts()[Text::back], "Back");
    EXPECT_EQ(t.saves.PlayerSettings().langID, 77);
    EXPECT_EQ(t.startScreens, 1);
    EXPECT_TRUE(t.language.isFontLTR);
}

TEST(Direction, TextsAreMadeReadyToBeShown)
{
    const struct {
        int language;
        const char *stored, *shown;
    } cases[] = {
        {1, "A\\nB", "A\nB"},
        {1, "it\\'s a\\tb", "it's atb"},
        {1, "a\\\\nb", "a\nb"},
        {1, "a\\", "a"},
        {2, "1978\\nمرحبا\nIran", "\u200F\u20661978\u2069\n\u200Fمرحبا\n\u200FIran"},
        {2, "Iran", "\u200FIran"},
        {2, "1 دبابات M1 -5, $3,000 (3 / 90): 12%.",
         "\u200F1 دبابات M1 \u2066-5\u2069، \u2066$3,000\u2069 (\u20663 / 90\u2069): \u206612%\u2069."},
        {2, "AS-90, 4x4, 10/1978, 7 / ", "\u200FAS-90، 4x4، \u206610/1978\u2069، 7 / "},
        {2, "في-15 و-15", "\u200Fفي-15 و-15"},
        {2, "Type 99: 1,200", "\u200FType 99: \u20661,200\u2069"},
        {3, "11.2‰", "\u200F\u206611.2‰\u2069"},
        {18, "ی", "\u200Fی"},
        {22, "", ""},
        {23, "გ", "გ"},
        {35, "ก", "ก"},
    };
    TestLanguages t;
    for (const auto &[language, stored, shown] : cases) {
        t.language.setGlobalLanguageVariable(language);
        EXPECT_EQ(checkLanguageDirection(stored), shown) << language << " " << stored;
    }
    t.screenReader = true;
    t.language.setGlobalLanguageVariable(2);
    EXPECT_EQ(checkLanguageDirection("a\\nb"), "a\nb");
}

TEST(Direction, FiguresAndColonsAreTheLanguagesOwn)
{
    const struct {
        int language;
        std::string written, shown;
    } cases[] = {
        {1, "$43,857 million: 0.1", "$43,857 million: 0.1"},
        {11, "Geld:\\n$43,857 Mio., 1,234,567.8 von 3.9.5", "Geld:\n$43.857 Mio., 1.234.567,8 von 3.9.5"},
        {11, "0.1 und 11.2‰, 5,12 und 1,2345, M1.2", "0,1 und 11,2\u00A0‰, 5,12 und 1,2345, M1.2"},
        {5, "-5% veya %7", "-%5 veya %7"},
        {7, "-20,000", "-20\u00A0000"},
        {10, "Date: 4/1979\nProtection\u00A0: 5", "Date\u00A0: 4/1979\nProtection\u00A0: 5"},
        {15, "已购。 防护： 5,000, 坦克: 7 M1", "已购。防护：5,000，坦克：7 M1"},
        {15, "成功率: 33%. 资金. 3.9.5", "成功率：33%。资金。3.9.5"},
        {15, "吗？ 发送 致 A国 10/1979, 7/10", "吗？发送致 A国 1979年10月，7/10"},
        {15, "95,127百万美元, 25 百万, 2,500百万, 100百万, 0百万", "951.27亿美元，2,500万，25亿，1亿，0"},
        {36, "12/1978: 107백만 달러", "1978년 12월: 1.07억 달러"},
        {37, "18,658,100: 100,000, 1,978", "1,86,58,100: 1,00,000, 1,978"},
    };
    TestLanguages t;
    for (const auto &[language, written, shown] : cases) {
        t.language.setGlobalLanguageVariable(language);
        EXPECT_EQ(checkLanguageDirection(written), shown) << language;
    }
}

TEST(FilledNames, TakeTheirFormInASentence)
{
    Texts texts;
    useTexts(&texts);
    const auto sentence = [](const std::string &text, const std::string &name) {
        return filled(text, {{"name", name}, {"amount", "{name}"}});
    };
    texts.set(Text::name_forms, "\nName | …\nPhilippines | the Philippines\n");
    EXPECT_EQ(sentence("{name} has lost. {name} pays {name} {amount}, {other}.", "Philippines"),
              "The Philippines has lost. The Philippines pays the Philippines {name}, {other}.");
    EXPECT_EQ(sentence("Lost: {name}", "Japan, Philippines"), "Lost: Japan, the Philippines");
    texts.set(Text::name_forms, "\nName | des … | hat …\nTürkei | der Türkei | die Türkei hat\n");
    EXPECT_EQ(sentence("{hat name} Truppen {des name} bei {name}", "Türkei"),
              "Die Türkei hat Truppen der Türkei bei Türkei");
    useTexts(nullptr);
}
