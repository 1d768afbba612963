#pragma once

#include <QString>

/// Words for what only eyes understand: "January 1978" for "1/1978". The language is the current one, such as "de".
QString pronounced(QString text, const std::string &language);
