#include "ui/player.h"

#include "ui/framework/screen.h"
#include "ui/framework/waiting_screen.h"

#include <QMetaProperty>
#include <gtest/gtest.h>

#include <algorithm>

namespace {

std::string spokenBy(const Control &control) { return control.property("spoken").toString().toStdString(); }

void addButton(std::vector<Choice> &choices, const std::string &place, Button &button)
{
    const std::string spoken = spokenBy(button);
    // Without a text, answers and ways out aren't shown.
    if (button.isVisible() && button.isEnabled() && !spoken.empty())
        choices.push_back({place, button.text().empty() ? spoken : button.text(), spoken,
                           button.currentRole() == Role::Next, [&button] { button.press(); }});
}

void addParts(std::vector<Choice> &choices, const std::string &place, const std::vector<RowButton> &parts)
{
    for (std::size_t i = 0; i < parts.size(); ++i)
        if (const RowButton &part = parts[i]; part.press && part.enabled)
            choices.push_back({place + " part " + std::to_string(i), part.text,
                               part.spoken.empty() ? part.text : part.spoken, part.role == Role::Next, part.press});
}

/// News come and go, so their places stand for them; options keep their names wherever they stand.
std::string placeOf(const Row &row, int number, const std::string &list)
{
    return list + " " + (list == "DataList" ? std::to_string(number) : row.subject.empty() ? row.title : row.subject);
}

void addRows(std::vector<Choice> &choices, const std::string &place, const List &list)
{
    for (int i = 0; i < list.rowCount(); ++i) {
        const Row &row = list.rows()[i];
        if (!row.enabled)
            continue;
        const std::string here = placeOf(row, i, place);
        if (row.press)
            choices.push_back({here, row.subject + ", " + row.title + ", " + row.detail, spokenBy(list.control(i)),
                               row.titleRole == Role::Next, row.press});
        addParts(choices, here + " picture", row.pictures);
        addParts(choices, here + " button", row.buttons);
    }
}

} // namespace

std::string Player::screen() const
{
    const Screen *active = game.screens.active();
    return active ? nameOf(active->name()) : "";
}

std::vector<Choice> Player::choices() const
{
    std::vector<Choice> all;
    const Screen *active = game.screens.active();
    if (!active)
        return all;
    const QMetaObject &type = *active->metaObject();
    for (int i = 0; i < type.propertyCount(); ++i) {
        // What the page is for comes before the ways out, which every screen has.
        const QMetaProperty property =
            type.property((i + Screen::staticMetaObject.propertyCount()) % type.propertyCount());
        auto *control = property.read(active).value<QObject *>();
        if (auto *button = qobject_cast<Button *>(control))
            addButton(all, property.name(), *button);
        else if (const auto *list = qobject_cast<List *>(control))
            addRows(all, property.name(), *list);
    }
    return all;
}

std::set<std::string> Player::pictures() const
{
    std::set<std::string> all;
    const auto add = [&](const std::string &name) { all.insert(name.substr(name.rfind('/') + 1)); };
    const Screen *active = game.screens.active();
    const QMetaObject &type = *active->metaObject();
    for (int i = 0; i < type.propertyCount(); ++i) {
        auto *property = type.property(i).read(active).value<QObject *>();
        if (const auto *control = qobject_cast<Control *>(property); control && control->isVisible())
            add(control->picture());
        if (const auto *list = qobject_cast<List *>(property))
            for (const Row &row : list->rows()) {
                for (const auto &parts : {row.pictures, row.buttons})
                    for (const RowButton &part : parts)
                        add(part.picture);
                for (const Sign &sign : row.signs)
                    add(sign.picture);
            }
    }
    all.erase("");
    return all;
}

void Player::pressFirst(const std::string &wanted, const std::function<bool(const Choice &)> &isWanted)
{
    const std::vector<Choice> all = choices();
    const auto found = std::ranges::find_if(all, isWanted);
    if (found == all.end()) {
        std::string offered;
        for (const Choice &choice : all)
            offered += "\n  " + choice.name;
        FAIL() << screen() << " doesn't offer " << wanted << ", only" << offered;
    }
    found->press();
    wait();
}

void Player::press(const std::string &name)
{
    pressFirst(name, [&](const Choice &choice) { return choice.name.find(name) != std::string::npos; });
}

void Player::pressAgain(const std::string &oldScreen, const std::string &place)
{
    const std::vector<Choice> all = choices();
    const auto same = std::ranges::find(all, place, &Choice::place);
    if (screen() == oldScreen && same != all.end())
        same->press();
}

void Player::pressNext()
{
    pressFirst("a next step", [](const Choice &choice) { return choice.isNext; });
}

void Player::pressEscape()
{
    game.frames.keys.press(Key::Back);
    game.frames.tick(1 / 60.);
    game.frames.keys.releaseAll();
    wait();
}

void Player::wait()
{
    constexpr int longEnough = 20;
    int frames = 0;
    do
        game.frames.tick(1 / 60.);
    while (qobject_cast<WaitingScreen *>(game.screens.active()) && ++frames < longEnough);
    game.frames.tick(1 / 60.);
}
