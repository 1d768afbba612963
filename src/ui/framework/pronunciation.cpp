#include "ui/framework/pronunciation.h"

#include "localisation/figures.h"

#include <QLocale>
#include <QRegularExpression>

static QString said(Text key) { return QString::fromStdString(textOf(key)); }

static void nameMonths(QString &text, const QLocale &language)
{
    static const QRegularExpression date("\\b(1?\\d)/(\\d{4})\\b");
    for (auto found = date.match(text); found.hasMatch(); found = date.match(text))
        text.replace(found.capturedStart(), found.capturedLength(),
                     language.standaloneMonthName(found.captured(1).toInt()) + " " + found.captured(2));
}

/// Many voices read "35 833" as two numbers.
static void joinThousands(QString &text, const Signs &signs)
{
    const QString between = QRegularExpression::escape(signs.thousands);
    text.remove(QRegularExpression("(?<=\\d)" + between + "(?=\\d\\d)"));
}

/// "{amount}%" becomes "{amount} percent". Some languages tie an ending to the sign: "25%-át".
static void sayAmounts(QString &text, QString written, Text words)
{
    const QStringList around = written.replace(QChar::Nbsp, ' ').split("{amount}");
    const QRegularExpression amount(QRegularExpression::escape(around.first()) + "(\\d+(?:[.,]\\d+)*)" +
                                    QRegularExpression::escape(around.last()) + "(?:-(?=\\pL))?");
    text.replace(amount, said(words).replace("{amount}", "\\1"));
}

static void saySigns(QString &text)
{
    static const std::pair<QRegularExpression, Text> all[] = {
        {QRegularExpression(" ?\\+ ?"), Text::said_plus},
        {QRegularExpression(" ?(?:−|(?<![\\pL\\pN])-(?=\\$?\\d)|(?<=/)-) ?"), Text::said_minus},
        {QRegularExpression(" ?× ?"), Text::said_times},
        {QRegularExpression(" ?≥ ?"), Text::said_at_least},
        {QRegularExpression(" ?≈ ?"), Text::said_about},
        {QRegularExpression(" ?→ ?"), Text::said_then},
    };
    for (const auto &[sign, words] : all)
        text.replace(sign, " " + said(words) + " ");
}

QString pronounced(QString text, const std::string &language)
{
    static const QRegularExpression directions("[\u200E\u200F\u2066-\u2069]"), share("(\\S+) / (\\S*[\\pL\\pN])"),
        either("(\\pL) ?/ ?(\\pL)"), pause("\\s+[-–—·=]\\s+"), endOfSentence("([.:：。])[,،，]"),
        endOfLine("(?<=[\\pL\\pN)])\\s*\\n\\s*");
    const Signs &signs = currentLanguage().signs;
    const auto withSign = [&](std::string_view sign) {
        return QString::fromStdString(withOwnFigures("1" + std::string(sign), signs)).replace("1", "{amount}");
    };
    text.remove(directions);
    nameMonths(text, QLocale(QString::fromStdString(language)));
    joinThousands(text, signs);
    text.replace(QChar::Nbsp, ' '); // some texts have one before a unit, some a blank
    sayAmounts(text, said(Text::millions_of_dollars), Text::said_millions);
    sayAmounts(text, said(Text::square_kilometres), Text::said_square_kilometres);
    sayAmounts(text, withSign("%"), Text::said_percent);
    sayAmounts(text, withSign(perMille), Text::said_per_thousand);
    text.replace(endOfLine, ", ")
        .replace(pause, ", ")
        .replace(share, said(Text::said_share).replace("{part}", "\\1").replace("{whole}", "\\2"));
    saySigns(text);
    return text.replace(either, "\\1, \\2").replace(endOfSentence, "\\1").trimmed();
}
