#include "platform/log.h"

#include <iostream>

static std::function<void(const std::string &)> listener;

void logLine(const std::string &line)
{
    if (listener)
        listener(line);
    else
        std::cerr << line << '\n';
}

void listenToLog(std::function<void(const std::string &)> newListener) { listener = std::move(newListener); }
