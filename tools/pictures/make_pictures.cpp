// Makes the game's pictures from the art that is installed: flags as small PNG files, since some take long to draw, and
// icons as drawings that the game colours.
//
// make_pictures LIST ICONS FLAGS OUTPUT

#include <QDir>
#include <QFile>
#include <QImage>
#include <QJsonDocument>
#include <QJsonObject>
#include <QPainter>
#include <QSvgRenderer>
#include <QTextStream>

static bool makeFlag(const QString &drawing, const QString &output)
{
    QSvgRenderer renderer(drawing);
    QImage flag(240, 180, QImage::Format_RGB32);
    QPainter painter(&flag);
    renderer.render(&painter);
    return renderer.isValid() && flag.save(output + ".png");
}

static bool makeIcon(const QJsonObject &icons, const QString &icon, const QString &output)
{
    const QString body = icons["icons"][icon]["body"].toString();
    QFile file(output + ".svg");
    if (body.isEmpty() || !file.open(QFile::WriteOnly))
        return false;
    const int size = icons["height"].toInt();
    QTextStream(&file) << QString("<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 %1 %1\">%2</svg>\n")
                              .arg(size)
                              .arg(QString(body).replace("currentColor", "#fff"));
    return true;
}

int main(int, char **arguments)
{
    QFile list(arguments[1]), iconFile(arguments[2]);
    if (!list.open(QFile::ReadOnly) || !iconFile.open(QFile::ReadOnly))
        return 1;
    const QJsonObject icons = QJsonDocument::fromJson(iconFile.readAll()).object();
    const QDir flags(arguments[3]), output(arguments[4]);
    output.mkpath(".");
    while (!list.atEnd()) {
        const QList<QString> words = QString::fromUtf8(list.readLine()).simplified().split(' ');
        if (words.size() != 2 || words[0].startsWith('#'))
            continue;
        const QString file = output.filePath(words[0]);
        const bool isFlag = words[1].endsWith(".svg");
        if (!(isFlag ? makeFlag(flags.filePath(words[1]), file) : makeIcon(icons, words[1], file))) {
            QTextStream(stderr) << "No drawing " << words[1] << " for the picture " << words[0] << "\n";
            return 1;
        }
    }
}
