#include "ui/framework/row.h"

#include "localisation/language.h"

#include <algorithm>

static QString shownText(const std::string &text)
{
    return QString::fromStdString(checkLanguageDirection(text)).remove(u'\r').trimmed();
}

static QString pictureName(const std::string &path) { return QString::fromStdString(path.substr(path.rfind('/') + 1)); }

static QVariantList cellsOf(const Row &row)
{
    QVariantList cells;
    for (const Cell &cell : row.cells)
        cells.append(QVariantMap{{"label", shownText(cell.label)},
                                 {"value", shownText(cell.value)},
                                 {"role", static_cast<int>(cell.role)},
                                 {"picture", pictureName(cell.picture)}});
    return cells;
}

/// A row and where it stands.
struct Place {
    const Row &row;
    const List &list;
    int number;
};

static QVariant listOf(const Place &at) { return QVariant::fromValue(const_cast<List *>(&at.list)); }

static QVariantList partsOf(const Place &at, const std::vector<RowButton> &parts)
{
    QVariantList shown;
    for (const RowButton &part : parts)
        shown.append(QVariantMap{{"text", shownText(part.text)},
                                 {"picture", pictureName(part.picture)},
                                 {"spoken", shownText(part.spoken.empty() ? part.text : part.spoken)},
                                 {"role", static_cast<int>(part.role)},
                                 {"enabled", part.enabled},
                                 {"pressable", static_cast<bool>(part.press)},
                                 {"isPicture", &parts == &at.row.pictures},
                                 {"rows", listOf(at)},
                                 {"row", at.number}});
    return shown;
}

/// What a screen reader says of a row.
static QString spokenText(const Row &row)
{
    QStringList said{shownText(row.title), shownText(row.detail)};
    for (const Cell &cell : row.cells)
        said.append(shownText(cell.label + " " + cell.value));
    said.removeAll(QString());
    return said.join(", ");
}

/// What a page reads of a row: the name of a property and how to get it.
static const std::pair<const char *, QVariant (*)(const Place &)> properties[] = {
    {"title", [](const Place &at) -> QVariant { return shownText(at.row.title); }},
    {"detail", [](const Place &at) -> QVariant { return shownText(at.row.detail); }},
    {"said", [](const Place &at) -> QVariant { return spokenText(at.row); }},
    {"titleRole", [](const Place &at) -> QVariant { return static_cast<int>(at.row.titleRole); }},
    {"detailRole", [](const Place &at) -> QVariant { return static_cast<int>(at.row.detailRole); }},
    {"pictures", [](const Place &at) -> QVariant { return partsOf(at, at.row.pictures); }},
    {"cells", [](const Place &at) -> QVariant { return cellsOf(at.row); }},
    {"buttons", [](const Place &at) -> QVariant { return partsOf(at, at.row.buttons); }},
    {"mark", [](const Place &at) -> QVariant { return QString::fromStdString(at.row.colour); }},
    {"pressable", [](const Place &at) -> QVariant { return static_cast<bool>(at.row.press); }},
    {"working", [](const Place &at) -> QVariant { return at.row.enabled; }},
    {"rows", listOf},
};

static bool looksLike(const Cell &a, const Cell &b)
{
    return a.label == b.label && a.value == b.value && a.role == b.role && a.picture == b.picture;
}

static bool looksLike(const RowButton &a, const RowButton &b)
{
    return a.text == b.text && a.picture == b.picture && a.spoken == b.spoken && a.role == b.role &&
           a.enabled == b.enabled && !a.press == !b.press;
}

template <class Part> static bool lookAlike(const std::vector<Part> &a, const std::vector<Part> &b)
{
    return std::ranges::equal(a, b, [](const Part &one, const Part &other) { return looksLike(one, other); });
}

static bool looksLike(const Row &a, const Row &b)
{
    return a.title == b.title && a.detail == b.detail && a.titleRole == b.titleRole && a.detailRole == b.detailRole &&
           a.colour == b.colour && a.enabled == b.enabled && !a.press == !b.press &&
           lookAlike(a.pictures, b.pictures) && lookAlike(a.cells, b.cells) && lookAlike(a.buttons, b.buttons);
}

void List::setRows(std::vector<Row> newRows)
{
    std::erase_if(newRows, [](const Row &row) { return !row.visible; });
    const std::size_t kept = std::min(shown.size(), newRows.size());
    for (std::size_t row = 0; row < kept; ++row) {
        const bool isSame = looksLike(shown[row], newRows[row]);
        shown[row] = std::move(newRows[row]);
        if (!isSame)
            Q_EMIT dataChanged(index(row), index(row));
    }
    if (kept < shown.size()) {
        beginRemoveRows({}, kept, shown.size() - 1);
        shown.resize(kept);
        endRemoveRows();
    }
    if (kept < newRows.size()) {
        beginInsertRows({}, kept, newRows.size() - 1);
        std::move(newRows.begin() + kept, newRows.end(), std::back_inserter(shown));
        endInsertRows();
    }
}

const Row *List::at(int row) const
{
    return row >= 0 && row < rowCount() && shown[row].enabled ? &shown[row] : nullptr;
}

/// The action is copied first: it may replace the rows.
static void call(std::function<void()> action)
{
    if (action)
        action();
}

static void pressOne(const std::vector<RowButton> &buttons, int number)
{
    if (number >= 0 && number < static_cast<int>(buttons.size()) && buttons[number].enabled)
        call(buttons[number].press);
}

void List::press(int row) const
{
    if (const Row *pressed = at(row))
        call(pressed->press);
}

void List::pressButton(int row, int number) const
{
    if (const Row *pressed = at(row))
        pressOne(pressed->buttons, number);
}

void List::pressPicture(int row, int number) const
{
    if (const Row *pressed = at(row))
        pressOne(pressed->pictures, number);
}

int List::rowCount(const QModelIndex &parent) const { return parent.isValid() ? 0 : static_cast<int>(shown.size()); }

QVariant List::data(const QModelIndex &index, int role) const
{
    const int property = role - Qt::UserRole;
    if (!index.isValid() || property < 0 || property >= static_cast<int>(std::size(properties)))
        return {};
    return properties[property].second({shown[index.row()], *this, index.row()});
}

QHash<int, QByteArray> List::roleNames() const
{
    QHash<int, QByteArray> names;
    for (int i = 0; i < static_cast<int>(std::size(properties)); ++i)
        names.insert(Qt::UserRole + i, properties[i].first);
    return names;
}
