#include "form.h"

#include <QUrlQuery>

namespace game_server {

Fields readForm(QByteArray body)
{
    Fields form;
    const QUrlQuery query(QString::fromUtf8(body.replace('+', "%20"))); // it leaves a plus alone
    for (const auto &[name, value] : query.queryItems(QUrl::FullyDecoded))
        form.try_emplace(name.toStdString(), value.toStdString());
    return form;
}

QString text(const Fields &form, std::string_view field)
{
    const auto found = form.find(field);
    return found == form.end() ? QString() : QString::fromStdString(found->second);
}

} // namespace game_server
