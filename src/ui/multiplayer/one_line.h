#pragma once

#include <initializer_list>
#include <string>

/// "Japan · Skill: Recruit": several facts in one line, without those that say nothing.
inline std::string oneLine(std::initializer_list<std::string> facts)
{
    std::string line;
    for (const std::string &fact : facts)
        if (!fact.empty())
            line += (line.empty() ? "" : " · ") + fact;
    return line;
}
