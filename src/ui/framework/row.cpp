#include "ui/framework/row.h"

#include "localisation/language.h"
#include "state/functions.h"
#include "state/map.h"

#include <algorithm>

RowButton leaderOf(int country)
{
    return {.picture = Map::CountryLeaderImageSprite(country), .kind = Picture::Portrait};
}

Row figureRow(Text name, std::string figure)
{
    return {.title = textOf(name), .cells = {{.value = std::move(figure)}}};
}

Row figureRow(Text name, i64 number) { return figureRow(name, getFormatedAmount(number)); }

static std::string joined(const std::vector<std::string> &parts)
{
    std::string all;
    for (const std::string &part : parts)
        all += (all.empty() || part.empty() ? "" : ", ") + part;
    return all;
}

/// What a screen reader says of a row. A detail that is longer than all the rest explains, and comes last.
static std::string wordsOf(const Row &row)
{
    std::vector<std::string> facts;
    for (const Cell &cell : row.cells)
        facts.push_back(!cell.spoken.empty()
                            ? cell.spoken
                            : cell.label + (cell.label.empty() || cell.value.empty() ? "" : " ") + cell.value);
    for (const Sign &sign : row.signs)
        facts.push_back(sign.spoken.empty() ? sign.text : sign.spoken);
    if (row.chosen)
        facts.push_back(textOf(Text::is_chosen));
    const std::string state = joined(facts);
    const bool explains = row.detail.size() > state.size();
    return joined({row.subject, row.title, explains ? state : row.detail, explains ? row.detail : state});
}

/// The next step is amber, with dark words on it. What can't be had now stands back.
static Role roleOf(const Row &row)
{
    return !row.enabled ? Role::Caption : row.titleRole == Role::Next ? Role::Next : Role::Text;
}

static RowButton partOf(const Cell &cell)
{
    return {.text = cell.label + "\n" + cell.value, .spoken = cell.spoken, .role = cell.role};
}

static RowButton partOf(const Sign &sign)
{
    return {.text = sign.text, .picture = sign.picture, .spoken = sign.spoken, .role = sign.role};
}

template <class Part> static std::vector<RowButton> partsOf(const std::vector<Part> &parts)
{
    std::vector<RowButton> all;
    for (const Part &part : parts)
        all.push_back(partOf(part));
    return all;
}

void RowControl::show(const Row &row)
{
    const Role ground = roleOf(row);
    setText(row.title);
    speak(wordsOf(row));
    setRole(ground);
    enable(row.enabled);
    setAction(row.press);
    const RowButton first = row.pictures.empty() ? RowButton() : row.pictures[0];
    setPicture(first.picture, first.kind);
    set(subject, checkLanguageDirection(row.subject));
    set(detail, checkLanguageDirection(row.detail));
    set(titleRole, row.enabled ? row.titleRole : Role::Caption);
    set(detailRole, ground == Role::Next ? Role::Next : row.detailRole);
    set(colour, row.colour);
    set(share, row.share);
    set(chosen, row.chosen || row.marked);
    showParts(pictures, row.pictures, row.enabled);
    showParts(cells, partsOf(row.cells), true);
    showParts(buttons, row.buttons, row.enabled);
    showParts(signs, partsOf(row.signs), true);
}

void RowControl::showParts(Parts &parts, const std::vector<RowButton> &shown, bool isEnabled)
{
    const Parts before = parts;
    parts.resize(shown.size());
    for (std::size_t i = 0; i < shown.size(); ++i) {
        if (!parts[i]) {
            parts[i] = new Button;
            parts[i]->setParent(this);
        }
        parts[i]->setText(shown[i].text);
        parts[i]->setPicture(shown[i].picture, shown[i].kind);
        parts[i]->speak(shown[i].spoken);
        parts[i]->setRole(shown[i].role);
        parts[i]->enable(shown[i].enabled && isEnabled);
        parts[i]->setAction(shown[i].press);
    }
    if (parts.size() == before.size())
        return;
    Q_EMIT partsChanged();
    // Now the page lets go of the others.
    for (qsizetype i = parts.size(); i < before.size(); ++i)
        before[i]->deleteLater();
}

const List *listOf(const QObject *button)
{
    const auto *row = qobject_cast<const RowControl *>(button);
    return row ? row->list : button ? listOf(button->parent()) : nullptr;
}

void List::setRows(std::vector<Row> newRows)
{
    std::erase_if(newRows, [](const Row &row) { return !row.visible; });
    const auto buttonsOf = [](const Row &row) { return row.buttons.size(); };
    if (!std::ranges::equal(shown, newRows, {}, buttonsOf, buttonsOf))
        Q_EMIT moved();
    const std::size_t before = shown.size(), now = newRows.size();
    if (now < before)
        beginRemoveRows({}, now, before - 1);
    else if (now > before)
        beginInsertRows({}, before, now - 1);
    shown = std::move(newRows);
    for (std::size_t row = 0; row < std::min(now, controls.size()); ++row)
        if (controls[row])
            controls[row]->show(shown[row]);
    if (now < before)
        endRemoveRows();
    else if (now > before)
        endInsertRows();
    Q_EMIT changed();
}

QString List::spokenRows() const
{
    QStringList all;
    for (int row = 0; row < rowCount(); ++row)
        if (const QString words = control(row).property("spoken").toString(); !words.isEmpty())
            all.append(words);
    return all.join(", ");
}

RowControl &List::control(int row) const
{
    if (controls.size() < shown.size())
        controls.resize(shown.size());
    if (!controls[row]) {
        controls[row] = std::make_unique<RowControl>(this);
        controls[row]->show(shown[row]);
    }
    return *controls[row];
}

void List::press(int row) const
{
    if (row >= 0 && row < rowCount())
        control(row).press();
}

static void pressOne(const std::vector<RowButton> &parts, int number)
{
    if (number >= 0 && number < static_cast<int>(parts.size()) && parts[number].enabled && parts[number].press)
        std::function(parts[number].press)(); // a copy: it may replace the rows
}

void List::pressButton(int row, int number) const
{
    if (row >= 0 && row < rowCount() && shown[row].enabled)
        pressOne(shown[row].buttons, number);
}

void List::pressPicture(int row, int number) const
{
    if (row >= 0 && row < rowCount() && shown[row].enabled)
        pressOne(shown[row].pictures, number);
}

int List::rowCount(const QModelIndex &parent) const { return parent.isValid() ? 0 : static_cast<int>(shown.size()); }

QVariant List::data(const QModelIndex &index, int) const
{
    return index.isValid() && index.row() < rowCount() ? QVariant::fromValue(&control(index.row())) : QVariant();
}
