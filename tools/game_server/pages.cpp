#include "page.h"

#include "state/constants.h"

#include <cctype>
#include <stdexcept>

namespace game_server {

std::string playerKey(std::string key)
{
    if (key.starts_with("player"))
        return key;
    key[0] = static_cast<char>(std::toupper(key[0]));
    return "player" + key;
}

int friendMark(const Request &request, int player)
{
    const Friendship friendship = request.records.players.between(request.player.id, player);
    return friendship == Friendship::wasAsked ? 0 : static_cast<int>(friendship);
}

Json profile(const Request &request, const Player &player, const std::function<std::string(std::string)> &key,
             const std::string &address)
{
    const bool isNobody = player.id == 0;
    constexpr int noHomeNation = 777;
    const auto hours = std::chrono::duration_cast<std::chrono::hours>(request.player.seen - player.connected).count();
    return Json()
        .add(key("wins"), player.wins)
        .add(key("losts"), player.losts)
        .add(key("draws"), player.draws)
        .add(key("score"), player.score)
        .add(key("rank"), isNobody ? 0 : request.records.players.rank(player))
        .add(key("inLobby"), isNobody ? 0 : hours)
        .add(key("nickname"), player.nickname)
        .add(key("contactAllow"), player.contactAllow)
        .add(key("contactOption"), address)
        .add(key("numFriends"), request.records.players.friendsOf(player.id))
        .add(key("playerLanguage"), player.language)
        .add(key("fromCountry"), isNobody ? 0 : noHomeNation)
        .add(key("reputation"), 0);
}

Reply pageOf(const Request &request, const std::vector<Json> &rows, std::string_view totalKey, std::string_view rowsKey,
             std::size_t length)
{
    const std::size_t page = std::max(number(request.form, "cPage"), 1);
    const std::size_t from = std::min((page - 1) * length, rows.size()), to = std::min(from + length, rows.size());
    const std::vector<Json> shown(rows.begin() + from, rows.begin() + to);
    return {.user = Json().add(totalKey, rows.size()).add("howManyShowingNow", shown.size()).add(rowsKey, shown)};
}

namespace {

constexpr std::string_view sharedStart = "android_multiplayer_", ending = ".php";

const Page *findPage(std::string_view name)
{
    name.remove_suffix(name.ends_with(ending) ? ending.size() : 0);
    name.remove_prefix(name.starts_with(sharedStart) ? sharedStart.size() : 0);
    for (const std::span<const Page> list : {playerPages(), worldPages()})
        if (const auto page = std::ranges::find(list, name, &Page::name); page != list.end())
            return &*page;
    return nullptr;
}

World *findWorld(Records &records, const Fields &form)
{
    const auto found = records.worlds.find(number(form, "worldID"));
    return found == records.worlds.end() ? nullptr : &found->second;
}

Reply reply(const Page &page, Records &records, const Fields &form)
{
    Player &player = records.players.of(text(form, "deviceUniqueID"));
    player.seen = std::chrono::steady_clock::now();
    World *world = findWorld(records, form);
    if ((page.about != Page::anything && !world) || (page.about == Page::ownWorld && !world->slotOf(player.id)))
        return {page.refusal};
    return page.answer({records, player, form, world});
}

std::string written(const Reply &reply, const OnlineSettings &settings)
{
    Json json = Json().add("success", reply.success);
    if (!reply.user.isEmpty())
        json.add("user", MCrypt::EncryptString(reply.user.text(), settings));
    return json.add(reply.open).text();
}

} // namespace

static constexpr char playersName[] = "players";
static std::string worldName(int id) { return "world-" + std::to_string(id); }

GameServer::GameServer(OnlineSettings onlineSettings, Letters letters, const std::filesystem::path &folder)
    : settings(std::move(onlineSettings)), storage(folder)
{
    records.writeTo = std::move(letters);
    for (const auto &[name, text] : storage.texts()) {
        Reader read(text);
        World world;
        if (name == playersName)
            read(records);
        else
            read(world);
        if (!read.isDone())
            throw std::runtime_error((folder / name).string() + " is damaged.");
        if (name != playersName)
            records.worlds[world.id] = std::move(world);
    }
}

void GameServer::store(int world)
{
    const auto keep = [this](const std::string &name, const auto &value) {
        Writer write;
        write(value);
        storage.keep(name, write.text);
    };
    keep(playersName, records);
    if (const auto found = records.worlds.find(world); found != records.worlds.end())
        keep(worldName(world), found->second);
    else
        storage.remove(worldName(world));
}

std::string GameServer::answer(std::string_view name, const Fields &form)
{
    if (name == "android_multiplayer_version_check.php") // asked without a form
        return Json().add("success", 1).add("gameVersion", Constants::GameVersionNum).add("countryCode", "").text();
    const Page *page = findPage(name);
    if (!page)
        return "";
    if (text(form, "cSecretKey") != MCrypt::cSecretKey(settings) || text(form, "deviceUniqueID").empty())
        return written({Page::refused}, settings);
    const int lastWorld = records.lastWorld;
    const Reply answer = reply(*page, records, form);
    store(records.lastWorld == lastWorld ? number(form, "worldID") : records.lastWorld);
    return written(answer, settings);
}

} // namespace game_server
