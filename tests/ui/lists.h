#pragma once

#include <QQuickItem>

/// The list of the page that is shown.
inline QQuickItem *findList(QQuickItem &item)
{
    if (item.isVisible() && item.metaObject()->indexOfMethod("itemAtIndex(int)") >= 0)
        return &item;
    for (QQuickItem *child : item.childItems())
        if (QQuickItem *found = child->isVisible() ? findList(*child) : nullptr)
            return found;
    return nullptr;
}

/// Those far from what is seen aren't there.
inline QQuickItem *rowIn(QQuickItem &list, int number)
{
    QQuickItem *row = nullptr;
    QMetaObject::invokeMethod(&list, "itemAtIndex", Q_RETURN_ARG(QQuickItem *, row), Q_ARG(int, number));
    return row;
}
