#pragma once
// Puts texts together from values, writes them to the log, and takes texts apart.
//
//   trace("Loading texture: ", page);            a line for developers, seen with "-debug"
//   complain(file, ": there is no such level");  a fault, which is always seen

#include <concepts>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files.h"
#include "engine/room.h"

// A value as it stands in a text: a whole number without decimals, any other with two.
struct ValueText {
  std::string text;
  ValueText(double number);
  ValueText(std::integral auto number) : ValueText(static_cast<double>(number)) {}
  ValueText(char letter) : text(1, letter) {}
  ValueText(std::string_view text) : text(text) {}
  ValueText(const std::string& text) : text(text) {}
  ValueText(const char* text) : text(text) {}
  ValueText(Room room) : text(room.name()) {}
};
template <class... Values>
std::string concat(const Values&... values) { return (std::string() + ... + ValueText(values).text); }
template <class... Values>
void trace(const Values&... values) { log_trace(concat(values...)); }
template <class... Values>
void complain(const Values&... values) { log_fault(concat(values...)); }

std::string embed_value_string(std::string text, const std::vector<ValueText>& values);  // puts a value for each "%"

std::string in_capitals(std::string text);  // changes the letters a to z, which the big fonts lack

// Splits a sentence into its words, or a stored list into its values. In a list, the separator follows every value:
// "12,7," has two.
std::vector<std::string> string_split(std::string_view text, char separator);

int whole_number(const std::string& text);  // "60" is 60; throws a std::runtime_error if the text is anything else
