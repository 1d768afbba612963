#pragma once

#include "ui/framework/control.h"

#include <QAbstractListModel>
#include <QVariant>

#include <vector>

/// A labelled value of a row.
struct Cell {
    std::string label, value;
    Role role = Role::Text;
    std::string picture;
};

/// Something in a row that can be pressed on its own, or a picture that only shows.
struct RowButton {
    std::string text, picture;
    std::function<void()> press;
    std::string spoken;
    Role role = Role::Link;
    bool enabled = true;
};

/// A row of a list, an option of a menu. Only what is filled in is shown.
struct Row {
    std::string title, detail;
    std::vector<RowButton> pictures; ///< at the beginning of the row
    std::vector<Cell> cells;
    std::vector<RowButton> buttons; ///< at its end
    std::function<void()> press;    ///< of the row as a whole
    Role titleRole = Role::Text, detailRole = Role::Caption;
    std::string colour; ///< of a mark, as "#rrggbb"
    bool enabled = true;
    bool visible = true;
};

/// The rows of a list screen or the options of a menu.
class List : public QAbstractListModel {
    Q_OBJECT
    QML_NAMED_ELEMENT(RowList)
    QML_UNCREATABLE("belongs to a screen")

public:
    /// Replaces all rows. Those that are not visible are left out; a row that looks as before stays as it is on the
    /// page.
    void setRows(std::vector<Row> newRows);
    const std::vector<Row> &rows() const { return shown; }

    /// Does what the row, its nth button or its nth picture is for, if the player could press it now.
    Q_INVOKABLE void press(int row) const;
    Q_INVOKABLE void pressButton(int row, int number) const;
    Q_INVOKABLE void pressPicture(int row, int number) const;

    int rowCount(const QModelIndex &parent = {}) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

private:
    const Row *at(int row) const;
    std::vector<Row> shown;
};
