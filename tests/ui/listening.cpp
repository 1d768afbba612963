#include "ui/listening.h"

#include "ui/framework/controls_on_page.h"

#include <QAccessible>
#include <QRegularExpression>

#include <algorithm>

namespace {

/// Without signs, which a voice leaves out.
QStringList wordsOf(const QString &text)
{
    static const QRegularExpression between("[^\\p{L}\\p{M}\\p{N}]+");
    return text.split(between, Qt::SkipEmptyParts);
}

/// Something that the keyboard reaches, and what is said of it.
struct Stop {
    const QQuickItem *control;
    QStringList words;

    bool says(const QStringList &text) const
    {
        return std::ranges::all_of(text, [this](const QString &word) { return words.contains(word); });
    }
    bool isAround(const QQuickItem *text) const { return control == text || control->isAncestorOf(text); }
};

std::vector<Stop> stopsOn(QQuickItem &page)
{
    std::vector<Stop> stops;
    for (QQuickItem *control : controlsOf(page)) {
        const auto *spoken = QAccessible::queryAccessibleInterface(control);
        stops.push_back({control, spoken ? wordsOf(spoken->text(QAccessible::Name)) : QStringList()});
    }
    return stops;
}

void collectTexts(QQuickItem &item, QList<QQuickItem *> &texts)
{
    if (!item.isVisible())
        return;
    if (item.inherits("QQuickText") && !wordsOf(item.property("text").toString()).isEmpty())
        texts.append(&item);
    for (QQuickItem *child : item.childItems())
        collectTexts(*child, texts);
}

} // namespace

std::string heardAmiss(GameWindow &window)
{
    for (int frame = 0; frame < 4; ++frame) { // a list gets its rows after its page has opened
        window.tick(1 / 60.);
        window.view().grabWindow();
    }
    QQuickItem &page = *window.view().rootObject();
    const std::vector<Stop> stops = stopsOn(page);
    QStringList wrong;
    for (const Stop &stop : stops)
        if (stop.words.isEmpty())
            wrong.append(QString("no words: ") + stop.control->metaObject()->className());
    QList<QQuickItem *> texts;
    collectTexts(page, texts);
    for (const QQuickItem *text : texts) {
        const QString shown = text->property("text").toString();
        const QStringList words = wordsOf(shown);
        if (std::ranges::none_of(stops, [&](const Stop &stop) { return stop.says(words); }))
            wrong.append("never: " + shown);
        if (std::ranges::count_if(stops, [&](const Stop &stop) { return stop.isAround(text) && stop.says(words); }) > 1)
            wrong.append("twice: " + shown);
    }
    return wrong.join('\n').toStdString();
}
