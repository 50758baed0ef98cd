#pragma once
// Values as text, lines for the log, and texts that are put together or taken apart.
//
//   trace("Loading texture: ", page);            a line for developers, seen with "-debug"
//   complain(file, ": there is no such level");  a fault, which is always seen

#include <concepts>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files.h"
#include "engine/room.h"

// A value as text: a whole number without decimals, any other with two.
struct Shown : std::string {
  Shown(double number);
  Shown(std::integral auto number) : Shown(static_cast<double>(number)) {}
  Shown(std::string_view text) : std::string(text) {}
  Shown(const std::string& text) : std::string(text) {}
  Shown(const char* text) : std::string(text) {}
  Shown(Room room) : std::string(room.name()) {}
};
template <class... Values>
std::string concat(const Values&... values) { return (std::string() + ... + Shown(values)); }
template <class... Values>
void trace(const Values&... values) { debug_line(concat(values...)); }
template <class... Values>
void complain(const Values&... values) { log_line(concat(values...)); }

// A number from a file that the player may have edited. A number outside the limits counts as missing and is logged.
double number_within(double min, double max, const Ini& ini, std::string_view file, std::string_view section,
                     std::string_view key, double otherwise);

std::string embed_value_string(std::string text, const std::vector<Shown>& values);  // puts a value for each "%"

// The words of a sentence, or the values of a stored list, in which a separator follows every value: "12,7," has two.
std::vector<std::string> string_split(std::string_view text, char separator);
