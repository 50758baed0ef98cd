#include "devtools/shot_words.h"

#include <set>
#include <sstream>
#include <stdexcept>

#include "devtools/key_script.h"
#include "engine/files.h"
#include "engine/room.h"
#include "frame/utilities.h"

// Reads two numbers, like "960x540" or "300,500".
template <class Pair, class Number>
static Pair two_numbers(const std::string& text) {
  const std::size_t separator = text.find_first_of("x,");
  if (separator == text.npos) throw std::runtime_error("\"" + text + "\" is no pair of numbers");
  return {static_cast<Number>(whole_number(text.substr(0, separator))),
          static_cast<Number>(whole_number(text.substr(separator + 1)))};
}

static void check_file(const std::string& file) {
  if (file.empty())
    throw std::invalid_argument("name the file for the picture: ./play --shot room=tower_1 out.png");
  static const std::set<files::Path> endings{"", ".png", ".txt", ".wav"};
  if (!endings.contains(files::Path(file).extension()))
    throw std::invalid_argument("\"" + file + "\" must end in .png, .txt or .wav");
}

static void check_room(const std::string& name) {
  if (!room_has_file(room_named(name))) throw std::runtime_error("there is no room \"" + name + "\"");
  if (!room_loads(room_named(name))) throw std::runtime_error("the room \"" + name + "\" cannot be read");
}

static std::vector<std::string> split_commands(const std::string& text) {
  std::vector<std::string> commands;
  std::istringstream rest(text);
  for (std::string command; std::getline(rest >> std::ws, command, ';');) commands.push_back(command);
  return commands;
}

using Setter = void (*)(Wanted& wanted, const std::string& value);
static constexpr std::pair<std::string_view, Setter> setters[] = {
    {"room", [](Wanted& wanted, const std::string& value) { wanted.room = value; }},
    {"door", [](Wanted& wanted, const std::string& value) { wanted.door = value; }},
    {"at", [](Wanted& wanted, const std::string& value) { wanted.at = two_numbers<Point, double>(value); }},
    {"frame", [](Wanted& wanted, const std::string& value) { wanted.frames = whole_number(value); }},
    {"keys", [](Wanted& wanted, const std::string& value) { wanted.keys = value; }},
    {"size", [](Wanted& wanted, const std::string& value) { wanted.size = two_numbers<app::Size, int>(value); }},
    {"whole", [](Wanted& wanted, const std::string& value) { wanted.whole_room = whole_number(value); }},
    {"do", [](Wanted& wanted, const std::string& value) { wanted.commands = split_commands(value); }},
    {"make", [](Wanted& wanted, const std::string& value) { wanted.thing = value; }},
};

static void set_option(Wanted& wanted, const std::string& name, const std::string& value) {
  std::string names;
  for (const auto& [known, set] : setters) {
    if (name == known) return set(wanted, value);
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
  if (!wanted.frames && wanted.keys.empty()) wanted.frames = 60;
  return wanted;
}
