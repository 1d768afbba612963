#pragma once

#include <filesystem>
#include <map>
#include <string>

/// The game's addresses on the web by name; assets/links.txt says which there are.
using Links = std::map<std::string, std::string>;

Links readLinks(const std::filesystem::path &file);
/// Empty when there is none.
std::string linkTo(const Links &links, const std::string &name);
