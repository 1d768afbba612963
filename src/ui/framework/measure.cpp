#include "ui/framework/measure.h"

#include <QTextLayout>

#include <algorithm>
#include <cmath>

/// The widest line where each gets so much room.
static double widestLine(QString text, const QFont &font, double room)
{
    QTextLayout layout(text.replace('\n', QChar::LineSeparator), font);
    QTextOption wholeWords;
    wholeWords.setWrapMode(QTextOption::WordWrap);
    layout.setTextOption(wholeWords);
    layout.beginLayout();
    double widest = 0;
    for (QTextLine line = layout.createLine(); line.isValid(); line = layout.createLine()) {
        line.setLineWidth(room);
        widest = std::max(widest, line.naturalTextWidth());
    }
    layout.endLayout();
    return std::ceil(widest);
}

double Measure::longestWord(const QString &text, const QFont &font) { return widestLine(text, font, 0); }

double Measure::wholeLine(const QString &text, const QFont &font)
{
    constexpr double endless = 1e6;
    return widestLine(text, font, endless);
}
