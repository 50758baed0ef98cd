#include "devtools/shot_words.h"

#include <set>
#include <sstream>
#include <stdexcept>
#include <string_view>
#include <utility>

#include "engine/files.h"
#include "engine/room.h"
#include "frame/utilities.h"

// Reads two whole numbers, like "960x540" or "300,500".
template <class Pair>
static Pair read_pair(const std::string& text) {
  const std::size_t separator = text.find_first_of("x,");
  if (separator == text.npos) throw std::runtime_error("\"" + text + "\" is no pair of numbers");
  Pair pair;
  auto& [first, second] = pair;
  first = whole_number(text.substr(0, separator));
  second = whole_number(text.substr(separator + 1));
  return pair;
}

static std::vector<std::string> split_commands(const std::string& text) {
  std::vector<std::string> commands;
  std::istringstream rest(text);
  for (std::string command; std::getline(rest >> std::ws, command, ';');) commands.push_back(command);
  return commands;
}

static void check_file(const std::string& file) {
  if (file.empty()) throw std::invalid_argument("name the file at the end: ./play --shot room=tower_1 out.png");
  static const std::set<files::Path> endings{"", ".png", ".txt", ".wav"};
  if (!endings.contains(files::Path(file).extension()))
    throw std::invalid_argument("\"" + file + "\" must end in .png, .txt or .wav");
}

static void check_room(const std::string& name) {
  if (!room_has_file(room_named(name))) throw std::runtime_error("there is no room \"" + name + "\"");
  if (!room_loads(room_named(name))) throw std::runtime_error("the room \"" + name + "\" cannot be read");
}

using Setter = void (*)(Wanted& wanted, const std::string& value);
static constexpr std::pair<std::string_view, Setter> setters[] = {
    {"room", [](auto& wanted, auto& value) { wanted.room = value; }},
    {"door", [](auto& wanted, auto& value) { wanted.door = value; }},
    {"at", [](auto& wanted, auto& value) { wanted.at = read_pair<Point>(value); }},
    {"frame", [](auto& wanted, auto& value) { wanted.frames = whole_number(value); }},
    {"keys", [](auto& wanted, auto& value) { wanted.keys = value; }},
    {"size", [](auto& wanted, auto& value) { wanted.size = read_pair<app::Size>(value); }},
    {"whole", [](auto& wanted, auto& value) { wanted.whole_room = whole_number(value) != 0; }},
    {"do", [](auto& wanted, auto& value) { wanted.commands = split_commands(value); }},
    {"make", [](auto& wanted, auto& value) { wanted.thing = value; }},
};

static void set_option(Wanted& wanted, const std::string& name, const std::string& value) {
  std::string names;
  for (const auto& [known, set] : setters) {
    if (known == name) return set(wanted, value);
    names += concat(" ", known, "=");
  }
  throw std::invalid_argument(concat("there is no \"", name, "=", value, "\", only", names));
}

Wanted read_words(const std::vector<std::string>& words) {
  Wanted wanted;
  for (const std::string& word : words) {
    const std::size_t equals = word.find('=');
    if (equals == word.npos) wanted.file = word;
    else set_option(wanted, word.substr(0, equals), word.substr(equals + 1));
  }
  check_file(wanted.file);
  check_room(wanted.room);
  if (!wanted.frames && wanted.keys.empty()) wanted.frames = 60;  // a second
  return wanted;
}
