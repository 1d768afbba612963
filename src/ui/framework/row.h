#pragma once

#include "platform/texts.h"
#include "state/cells.h"
#include "ui/framework/control.h"

#include <QAbstractListModel>
#include <QColor>
#include <QQmlListProperty>

#include <memory>
#include <vector>

/// A labelled value of a row.
struct Cell {
    std::string label, value;
    Role role = Role::Text;
    std::string spoken = {}; ///< where label and value don't make a sentence
};

/// A small picture at the end of a row, perhaps with a number: what it takes, whom it concerns.
struct Sign {
    std::string text, picture, spoken;
    Role role = Role::Caption;
};

/// Something in a row that can be pressed on its own, or a picture that only shows.
struct RowButton {
    std::string text, picture;
    Picture kind = Picture::Icon;
    std::function<void()> press;
    std::string spoken;
    Role role = Role::Text;
    bool enabled = true;
};

/// The portrait of who leads a country.
RowButton leaderOf(int country);

/// A row of a list, an option of a menu. Only what is filled in is shown.
struct Row {
    std::string title, detail, subject; ///< the subject, above the title, says what is chosen here
    std::vector<RowButton> pictures;    ///< at the beginning of the row
    std::vector<Cell> cells;
    std::vector<Sign> signs;
    std::vector<RowButton> buttons; ///< at its end
    std::function<void()> press;    ///< of the row as a whole
    Role titleRole = Role::Text, detailRole = Role::Caption;
    std::string colour;  ///< of a mark, as "#rrggbb"
    double share = -1;   ///< how far it has come, from 0 to 1, shown as a bar
    bool chosen = false; ///< one of several: the open view, what was decided
    bool marked = false; ///< stands out: the player's own country, what an order sends
    bool enabled = true;
    bool visible = true;
};

/// A name with its figure, for GameFigures.
Row figureRow(Text name, std::string figure);
Row figureRow(Text name, i64 number);

class List;

/// A row as its page sees it: a button with the title as its text, and more around it.
class RowControl : public Button {
    Q_OBJECT
    NAME_IN_QML(RowControl)
    Q_PROPERTY(QString subject READ shownSubject NOTIFY changed)
    Q_PROPERTY(QString detail READ shownDetail NOTIFY changed)
    Q_PROPERTY(int titleRole READ titleRoleNumber NOTIFY changed)
    Q_PROPERTY(int detailRole READ detailRoleNumber NOTIFY changed)
    Q_PROPERTY(QColor colour READ shownColour NOTIFY changed)
    Q_PROPERTY(double share READ shownShare NOTIFY changed)
    Q_PROPERTY(bool chosen READ isChosen NOTIFY changed)
    Q_PROPERTY(QQmlListProperty<Button> pictures READ shownPictures NOTIFY partsChanged)
    Q_PROPERTY(QQmlListProperty<Button> cells READ shownCells NOTIFY partsChanged)
    Q_PROPERTY(QQmlListProperty<Button> buttons READ shownButtons NOTIFY partsChanged)
    Q_PROPERTY(QQmlListProperty<Button> signs READ shownSigns NOTIFY partsChanged)

public:
    explicit RowControl(const List *itsList = nullptr) : list(itsList) {}
    void show(const Row &row);
    const List *const list;

Q_SIGNALS:
    void partsChanged();

private:
    using Parts = QList<Button *>;
    void showParts(Parts &parts, const std::vector<RowButton> &shown, bool isEnabled);

    QString shownSubject() const { return trimmed(subject); }
    QString shownDetail() const { return trimmed(detail); }
    int titleRoleNumber() const { return static_cast<int>(titleRole); }
    int detailRoleNumber() const { return static_cast<int>(detailRole); }
    QColor shownColour() const { return QColor(QString::fromStdString(colour)); }
    double shownShare() const { return share; }
    bool isChosen() const { return chosen; }
    QQmlListProperty<Button> shownPictures() { return {this, &pictures}; }
    QQmlListProperty<Button> shownCells() { return {this, &cells}; }
    QQmlListProperty<Button> shownButtons() { return {this, &buttons}; }
    QQmlListProperty<Button> shownSigns() { return {this, &signs}; }

    std::string subject, detail, colour;
    Role titleRole = Role::Text, detailRole = Role::Caption;
    double share = -1;
    bool chosen = false;
    Parts pictures, cells, buttons, signs;
};

/// The list in which a row, or a button of a row, stands.
const List *listOf(const QObject *button);

/// The rows of a list screen or the options of a menu.
class List : public QAbstractListModel {
    Q_OBJECT
    NAME_IN_QML(RowList)
    Q_PROPERTY(QString spoken READ spokenRows NOTIFY changed)

public:
    /// Replaces all rows. Those that are not visible are left out.
    void setRows(std::vector<Row> newRows);
    const std::vector<Row> &rows() const { return shown; }
    /// The row as pages see it, made when it is first asked for. It stays for the rows to come.
    RowControl &control(int row) const;

    /// Does what the row, its nth button or its nth picture is for, if the player could press it now.
    void press(int row) const;
    void pressButton(int row, int number) const;
    void pressPicture(int row, int number) const;

    int rowCount(const QModelIndex &parent = {}) const override;
    /// Delegates get the row as a RowControl named "row".
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "row"}}; }

Q_SIGNALS:
    /// Rows, or buttons of a row, come or go: the others don't stay where they are.
    void moved();
    void changed();

private:
    /// All rows in one breath.
    QString spokenRows() const;

    std::vector<Row> shown;
    mutable std::vector<std::unique_ptr<RowControl>> controls;
};
