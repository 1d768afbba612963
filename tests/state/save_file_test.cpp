#include "platform/files.h"
#include "platform/log.h"
#include "platform/random.h"
#include "state/save_text.h"
#include "support/world.h"

#include <gmock/gmock.h>

#include <fstream>

using namespace std::string_literals;

namespace {

/// Puts into every column something that only a faithful copy keeps.
struct Fill {
    int &seed;
    void operator()(const char *, int &value) { value = -++seed; }
    void operator()(const char *, i64 &value) { value = 5'000'000'000LL + ++seed; }
    void operator()(const char *, std::string &value) { value = "a/\"\\\n\x01 é€😀" + std::to_string(++seed); }
    void operator()(const char *, Cells<int> &value) { value = {1, -2, ++seed}; }
    void operator()(const char *, Cells<i64> &value) { value = {INT64_MIN, INT64_MAX, ++seed}; }
    template <std::size_t Length> void operator()(const char *, FixedCells<Length> &value)
    {
        for (std::size_t i = 0; i < Length; ++i)
            value.set(static_cast<i64>(i), ++seed);
    }
    template <class T, std::size_t Count> void operator()(const char *, Numbered<T, Count> &values)
    {
        for (int number = 1; number <= values.count; ++number)
            if constexpr (std::is_class_v<T>)
                T::columns(values[number], *this);
            else
                (*this)("", values[number]);
    }
};

template <class Row> Row filled(int seed)
{
    Row row;
    Row::columns(row, Fill{seed});
    return row;
}

SaveData fullTree()
{
    SaveData data;
    const auto fillGame = [](GameStateData &state) {
        GameStateData::columns(state, [](const char *, auto &rows) {
            using Row = typename std::remove_reference_t<decltype(rows)>::value_type;
            rows = {filled<Row>(0), filled<Row>(1000)};
        });
        // Rows are kept for countries that exist.
        for (int at = 0; at < 2; ++at) {
            state.tblCountry[at].PlayerID = state.tblRelations[at].RPlayerID = state.tblBorders[at].CID = at;
            state.tblSeaInvade[at].IPlayerID = state.tblRelationsOP[at].ROPPlayerID = state.tblSpyOP[at].SOPPlayerID =
                at;
            state.tblWarOP[at].WOPPlayerID = state.tblRelationsActions[at].RAPlayerID = at;
        }
    };
    fillGame(data.gameState);
    fillGame(data.backupGameState);
    data.tblHighScore = {filled<TblHighScore>(0)};
    data.tblTokens = {filled<TblTokens>(0)};
    data.tblCustomScenario = {filled<TblCustomScenario>(0)};
    data.playerSettings.langID = 18;
    return data;
}

struct LogListener {
    std::vector<std::string> lines;
    LogListener()
    {
        listenToLog([this](const std::string &line) { lines.push_back(line); });
    }
    ~LogListener() { listenToLog({}); }
};

} // namespace

TEST(SaveText, EveryColumnOfEveryTableSurvives)
{
    const SaveData data = fullTree();
    std::string reason;
    const auto read = saveDataFrom(toText(data), reason);
    ASSERT_TRUE(read) << reason;
    EXPECT_TRUE(*read == data);
}

TEST(SaveText, HasTheFormThatOtherPlayersRead)
{
    GameStateData state;
    state.tblCountry = {{.PlayerID = 7, .PlayerData = {5'000'000'000, -1}, .Mode = 2}};
    state.tblHotSeatPlayers = {{}};
    state.tblSpyNews = {{.SpyID = 1, .SpyArray = "a/b\"\\\n"}};
    const std::string text = toText(state);
    EXPECT_TRUE(text.starts_with(
        R"({"tblCountry":[{"_PositionAndStatus":0,"_PlayerID":7,"_Difficulty":0,"_Land":0,"_PlayerData":[5000000000,-1],"_Rank":0,"_Score":0,"_Mode":2,"_IsPlayer":0}],"tblHotSeatPlayers":[{"_hotSeatID":0)"))
        << text;
    EXPECT_NE(
        text.find(R"("_gamePlayTime":0,"_playerCountry1":0,"_playerStatus1":0,"_playerScore1":0,"_playerCountry2":0)"),
        std::string::npos);
    EXPECT_NE(text.find(R"("_SpyArray":"a/b\"\\\n","_SpyTurnNumber":0})"), std::string::npos);
    EXPECT_TRUE(text.ends_with(R"("tblMultiplayerWorlds":[]})"));
}

TEST(SaveText, TextsAreWrittenSoThatEveryProgramReadsThem)
{
    const struct {
        std::string text, written;
    } cases[] = {
        {"\b\f\n\r\t\x01\x1f", R"(\b\f\n\r\t\u0001\u001f)"},
        {"é€😀", "é€😀"},
        {"a\xff"
         "b\x80",
         "a\ufffdb\ufffd"},                                         // no beginning of a character
        {"\xe2\x82", "\ufffd\ufffd"},                               // cut off
        {"\xc0\xaf\xe0\x80\xaf", "\ufffd\ufffd\ufffd\ufffd\ufffd"}, // longer than need be
        {"\xed\xa0\x80", "\ufffd\ufffd\ufffd"},                     // half of a pair
        {"\xf4\x90\x80\x80", "\ufffd\ufffd\ufffd\ufffd"},           // beyond the last character
    };
    for (const auto &c : cases) {
        GameStateData state;
        state.tblSpyNews = {{.SpyArray = c.text}};
        EXPECT_THAT(toText(state), testing::HasSubstr("\"_SpyArray\":\"" + c.written + "\""));
    }
}

TEST(SaveText, OlderFilesLoadAndForeignCountriesDoNot)
{
    std::string reason;
    const auto data = saveDataFrom(
        R"({"unknown":[{"x":[1.5,null]}],"gameState":{"tblCountry":[{"_PlayerID":3,"_PositionAndStatus":2,"_PlayerData":[1,2]},{"_PlayerID":51}],)"
        R"("tblRelations":[{"_RPlayerID":3,"_RelationsCountryData":[0,9]}]}})",
        reason);
    ASSERT_TRUE(data) << reason;
    ASSERT_EQ(data->gameState.tblCountry.size(), 1u);
    EXPECT_EQ(data->gameState.tblCountry[0].PlayerData.size(), 2u);
    EXPECT_EQ(data->gameState.tblRelations[0].RelationsCountryData.size(), 51u);
    EXPECT_EQ(data->playerSettings.gameParametersAdded, 10);
}

TEST(SaveFile, WhatCannotBeReadIsKeptAside)
{
    const std::string whole = toText(fullTree());
    const std::pair<const char *, std::string> contents[] = {
        {"empty", ""},
        {"half", whole.substr(0, whole.size() / 2)},
        {"a text for a number", R"({"gameState":{"tblCountry":[{"_PlayerID":"3"}]}})"},
        {"a number beyond its column", R"({"gameState":{"tblCountry":[{"_PlayerID":3000000000}]}})"},
        {"a list for a record", R"({"gameState":[]})"},
        {"deep", std::string(1'000'000, '[')},
        {"something behind it", "{} {}"},
    };
    for (const auto &[name, content] : contents) {
        SCOPED_TRACE(name);
        TestFolder folder;
        LogListener log;
        std::ofstream(folder.path / "SaveQuorvant.json") << content;
        SaveManager saves(folder.path);
        EXPECT_TRUE(saves.game().tblCountry.empty());
        saves.Save();
        std::string reason;
        EXPECT_EQ(readFile(folder.path / "SaveQuorvant.json.damaged-1", reason), content);
        EXPECT_EQ(log.lines.size(), 1u);
    }
}

TEST(SaveFile, AnUnknownMemberNestedAMillionDeepIsSkipped)
{
    std::string reason;
    const std::string deep = R"({"x":)" + std::string(1'000'000, '[') + std::string(1'000'000, ']') + "}";
    EXPECT_TRUE(saveDataFrom(deep, reason)) << reason;
}

TEST(SaveFile, AFolderInItsPlaceIsKeptAside)
{
    TestFolder folder;
    LogListener log;
    std::filesystem::create_directory(folder.path / "SaveQuorvant.json");
    EXPECT_EQ(SaveManager(folder.path).PlayerSettings().langID, 1);
    EXPECT_TRUE(std::filesystem::is_directory(folder.path / "SaveQuorvant.json.damaged-1"));
}

TEST(SaveFile, AFullDiskLeavesTheOldFile)
{
    TestFolder folder;
    LogListener log;
    SaveManager saves(folder.path);
    saves.PlayerSettings().langID = 5;
    ASSERT_TRUE(saves.Save());
    std::filesystem::create_symlink("/dev/full", folder.path / "SaveQuorvant.json.new");
    saves.PlayerSettings().langID = 6;
    EXPECT_FALSE(saves.Save());
    EXPECT_EQ(saves.PlayerSettings().langID, 6);
    EXPECT_EQ(SaveManager(folder.path).PlayerSettings().langID, 5);
    EXPECT_THAT(log.lines, testing::ElementsAre(testing::HasSubstr("No space left")));
}

TEST(SaveFile, WithoutPermissionTheGameRunsAndTheFileStays)
{
    TestFolder folder;
    LogListener log;
    const auto file = folder.path / "SaveQuorvant.json";
    std::ofstream(file) << "untouched";
    std::filesystem::permissions(file, std::filesystem::perms::none);
    std::filesystem::permissions(folder.path, static_cast<std::filesystem::perms>(0555));
    const uid_t user = geteuid(), nobody = 65534;
    ASSERT_TRUE(user != 0 || seteuid(nobody) == 0); // no permission stops root
    SaveManager saves(folder.path);
    EXPECT_EQ(saves.PlayerSettings().langID, 1);
    EXPECT_FALSE(saves.Save());
    ASSERT_EQ(seteuid(user), 0);
    std::filesystem::permissions(folder.path, std::filesystem::perms::owner_all);
    std::filesystem::permissions(file, std::filesystem::perms::owner_read);
    std::string reason;
    EXPECT_EQ(readFile(file, reason), "untouched");
    EXPECT_EQ(log.lines.size(), 2u);
}

TEST(SaveFile, AFirstRunWritesTheDefaults)
{
    TestFolder folder;
    SaveManager(folder.path / "deeper").data();
    std::string reason;
    EXPECT_EQ(readFile(folder.path / "deeper" / "SaveQuorvant.json", reason), toText(SaveData())) << reason;
}

TEST(SaveFile, AnOnlineGameKeepsTheListsOfThisDevice)
{
    TestWorld world;
    world.saves.data().gameState = fullTree().gameState;
    const GameStateData before = deepCopy(world.saves.game());
    const std::string text = world.saves.SaveOnline();
    EXPECT_NE(text.find(R"("tblMultiplayerFriends":[])"), std::string::npos);
    ASSERT_TRUE(world.saves.LoadOnline(text));
    EXPECT_TRUE(world.saves.game() == before);

    LogListener log;
    EXPECT_FALSE(world.saves.LoadOnline("{\"tblCountry\":[{"));
    EXPECT_TRUE(world.saves.game() == before);
}

TEST(SaveText, SurvivesRandomDamage)
{
    const std::string whole = toText(fullTree());
    SeededRandom random(1);
    for (int round = 0; round < 1000; ++round) {
        std::string text = whole;
        for (auto changes = random.integer(1, 4); changes > 0; --changes) {
            const auto at = static_cast<std::size_t>(random.integer(0, static_cast<i64>(text.size()) - 1));
            switch (random.integer(0, 2)) {
            case 0: text[at] = "[]{},:\"\\0-9e.u"[random.integer(0, 13)]; break;
            case 1: text.erase(at, static_cast<std::size_t>(random.integer(1, 40))); break;
            default:
                text.insert(at, text.substr(static_cast<std::size_t>(random.integer(0, static_cast<i64>(at))), 30));
            }
        }
        std::string reason;
        if (const auto read = saveDataFrom(text, reason)) {
            const std::string written = toText(*read); // with other characters where they were broken
            const auto again = saveDataFrom(written, reason);
            ASSERT_TRUE(again) << reason;
            ASSERT_TRUE(toText(*again) == written);
        }
    }
}
