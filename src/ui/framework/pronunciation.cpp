#include "ui/framework/pronunciation.h"

#include "platform/texts.h"

#include <QLocale>
#include <QRegularExpression>

static QString said(Text key) { return QString::fromStdString(textOf(key)); }

/// "$5 million", in many languages with an abbreviation.
static QRegularExpression millions()
{
    const QStringList around = said(Text::millions_of_dollars).split("{amount}");
    return QRegularExpression(QRegularExpression::escape(around.first()) + "(\\d+(?:[.,\u00A0]\\d+)*)" +
                              QRegularExpression::escape(around.last()));
}

static void nameMonths(QString &text, const QLocale &language)
{
    static const QRegularExpression date("\\b(1?\\d)/(\\d{4})\\b");
    for (auto found = date.match(text); found.hasMatch(); found = date.match(text))
        text.replace(found.capturedStart(), found.capturedLength(),
                     language.standaloneMonthName(found.captured(1).toInt()) + " " + found.captured(2));
}

QString pronounced(QString text, const std::string &language)
{
    static const QRegularExpression share("(\\S+) / (\\S+)"), either("(\\pL)/(\\pL)"), endOfSentence("([.:]),");
    nameMonths(text, QLocale(QString::fromStdString(language)));
    return text.replace(millions(), said(Text::said_millions).replace("{amount}", "\\1"))
        .replace(share, said(Text::said_share).replace("{part}", "\\1").replace("{whole}", "\\2"))
        .replace(either, "\\1, \\2")
        .replace(endOfSentence, "\\1");
}
