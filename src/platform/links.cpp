#include "platform/links.h"

#include <fstream>
#include <sstream>

Links readLinks(const std::filesystem::path &file)
{
    Links links;
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);) {
        std::string name, address;
        if (!line.starts_with('#') && std::istringstream(line) >> name >> address)
            links[name] = address;
    }
    return links;
}

std::string linkTo(const Links &links, const std::string &name)
{
    const auto found = links.find(name);
    return found == links.end() ? "" : found->second;
}
