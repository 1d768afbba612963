#pragma once

#include <QStringList>

#include <iostream>

/// Collects what Qt warns of as long as it lives.
class Warnings {
public:
    Warnings() : before(qInstallMessageHandler(listen)) { texts.clear(); }
    ~Warnings() { qInstallMessageHandler(before); }
    std::string joined() const { return texts.join('\n').toStdString(); }

private:
    /// The list of languages has scripts that another font steps in for. Of a card that a shorter list no longer has Qt
    /// says, when the direction turns, that it can't cancel it.
    static void listen(QtMsgType type, const QMessageLogContext &, const QString &text)
    {
        if (type == QtFatalMsg) // nobody will ask
            std::cerr << text.toStdString() << '\n';
        if (type != QtDebugMsg && type != QtInfoMsg && !text.startsWith("QStandardPaths") &&
            !text.contains("OpenType support missing") && !text.startsWith("DelegateModel::cancel"))
            texts.append(text);
    }

    static inline QStringList texts;
    QtMessageHandler before;
};
