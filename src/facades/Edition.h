#pragma once
#include <optional>
#include <string_view>

/** The five editions. Each one is a program of its own. */
enum class Edition { pisti, okey, yuzbir, rummy, gin };

/** The edition's name in commands, programs and folders: "okey", "101", "gin", "rummy500", "pisti". */
std::string_view nameOf(Edition edition);
std::optional<Edition> editionNamed(std::string_view name);
