#pragma once

#include <QFont>
#include <QObject>
#include <QQmlEngine>

/// How wide texts are, by the rules that break their lines in every language.
class Measure : public QObject {
    Q_OBJECT
    QML_ELEMENT
public:
    /// The longest part that no line break shall divide, as a rule a word.
    Q_INVOKABLE static double longestWord(const QString &text, const QFont &font);
    /// The text in one line, or in those that it has by itself.
    Q_INVOKABLE static double wholeLine(const QString &text, const QFont &font);
};
