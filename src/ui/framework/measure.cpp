#include "ui/framework/measure.h"

#include <QRegularExpression>
#include <QTextLayout>

#include <algorithm>
#include <cmath>

double Measure::wholeLine(const QString &text, const QFont &font)
{
    QTextLayout layout(QString(text).replace('\n', QChar::LineSeparator), font);
    layout.beginLayout();
    constexpr double endless = 1e6;
    double widest = 0;
    for (QTextLine line = layout.createLine(); line.isValid(); line = layout.createLine()) {
        line.setLineWidth(endless);
        widest = std::max(widest, line.naturalTextWidth());
    }
    layout.endLayout();
    return std::ceil(widest);
}

/// Thai, Chinese and Japanese may break anywhere; a figure may not, whatever signs part its digits.
double Measure::longestWord(const QString &text, const QFont &font)
{
    static const QRegularExpression mayBreak(R"([ \n]|(?<=[\-/])|(?=[\x{0e00}-\x{0e7f}\x{2e80}-\x{9fff}]))");
    double longest = 0;
    for (const QString &word : text.split(mayBreak))
        longest = std::max(longest, wholeLine(word, font));
    return longest;
}
