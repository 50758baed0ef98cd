// Reads the lines of a table into rooms. A line names a room, and then its things:
//
//   desert_3 "GOOD OL PIZZAMART" size=2000,540: 0 >desert_mart1 if=ruin; 3-4 obj_cheeseslime left escape=true
//
// Thing 0 is a door to desert_mart1, which is there once the ruin is done. Things 3 and 4 look to the left. The README
// in rooms/legacy lists everything that a line can say.

#include <algorithm>
#include <span>
#include <sstream>

#include "attic/tower/tables.h"
#include "frame/utilities.h"
#include "level/objects/passages/doors.h"
#include "presentation/scenery/themes.h"

// ---- Pieces of a line --------------------------------------------------------------------------

// Splits a text at separators, but not between quotes.
static std::vector<std::string> split(const std::string& text, char separator) {
  std::vector<std::string> parts(1);
  bool quoted = false;
  for (char letter : text) {
    if (letter == '"') quoted = !quoted;
    if (letter == separator && !quoted) parts.emplace_back();
    else parts.back() += letter;
  }
  if (quoted) throw RoomError("a quote is not closed");
  return parts;
}

static std::vector<std::string> words_of(const std::string& text) {
  std::vector<std::string> words = split(text, ' ');
  std::erase(words, "");
  for (std::string& word : words) {
    std::erase(word, '"');
    for (std::size_t at = word.find("\\n"); at != word.npos; at = word.find("\\n")) word.replace(at, 2, "\n");
  }
  return words;
}

// What follows a prefix, or nothing if the text does not begin with it.
static std::optional<std::string> after(const std::string& text, std::string_view prefix) {
  if (!text.starts_with(prefix)) return {};
  return text.substr(prefix.size());
}

// Splits a word like "theme=mesas". A word without "=" has no value.
static std::pair<std::string, std::string> name_and_value(const std::string& word) {
  const std::size_t equals = word.find('=');
  if (equals == word.npos) return {word, ""};
  return {word.substr(0, equals), word.substr(equals + 1)};
}

template <class Value>
static Value read_as(const std::string& text) {
  Value value;
  read_field({text}, value);
  return value;
}

static Point point_of(const std::string& text) {
  const auto numbers = read_as<std::vector<double>>(text);
  if (numbers.size() != 2) throw RoomError("\"" + text + "\" is not two numbers");
  return {numbers[0], numbers[1]};
}

static std::vector<std::string> flags_of(const std::string& text) {
  std::vector<std::string> flags = split(text, ',');
  for (const std::string& flag : flags)
    if (!is_flag(flag)) throw RoomError("there is no flag \"" + flag + "\"");
  return flags;
}

// The numbers in a text like "2", "3-5" or "1,4".
static std::vector<int> numbers_of(const std::string& text) {
  std::vector<int> numbers;
  for (const std::string& part : split(text, ',')) {
    const std::size_t dash = part.find('-');
    const int from = read_as<int>(part.substr(0, dash));
    const int to = dash == part.npos ? from : read_as<int>(part.substr(dash + 1));
    if (from < 0 || to < from || to >= unnumbered) throw RoomError("no things have the numbers " + part);
    for (int number = from; number <= to; ++number) numbers.push_back(number);
  }
  return numbers;
}

// ---- Things ------------------------------------------------------------------------------------

// Only an instance can tell whether it has a field, so one is built and thrown away.
static void must_have(const Kind& kind, const std::string& field, const FieldText& value) {
  if (!std::unique_ptr<Instance>(kind.build())->set_field(field, value))
    throw RoomError(concat(kind.name, " has no field ", field));
}

// A field has a value, as in "content=obj_junk", or is true at some times, as in "locked=unless:pub". A field with
// "early." before its name is set before the thing is created.
static void add_field(TableThing& thing, const std::string& name, const std::string& value) {
  if (const auto flags = after(value, "if:")) {
    thing.switches.push_back({name, {.any = flags_of(*flags)}});
  } else if (const auto flags = after(value, "unless:")) {
    thing.switches.push_back({name, {.none = flags_of(*flags)}});
  } else {
    const auto early = after(name, "early.");
    const std::string& field = early ? *early : name;
    must_have(*thing.kind, field, {value});
    thing.fields.push_back({field, {value}, early.has_value()});
  }
}

// Reads a word like "left" or "escape=true". With "if=ruin" the thing is only there once the ruin is done.
static void read_word(TableThing& thing, const std::string& word) {
  static constexpr std::pair<std::string_view, bool TableThing::*> marks[] = {{"left", &TableThing::mirrored},
                                                                              {"floor", &TableThing::on_floor},
                                                                              {"hovers", &TableThing::hovers},
                                                                              {"unbuilt", &TableThing::unbuilt},
                                                                              {"last", &TableThing::last}};
  for (const auto& [name, mark] : marks)
    if (word == name) {
      thing.*mark = true;
      return;
    }
  if (word.find('=') == word.npos) throw RoomError("\"" + word + "\" is no field=value");
  const auto [name, value] = name_and_value(word);
  if (name == "if") thing.exists_when.any = flags_of(value);
  else if (name == "unless") thing.exists_when.none = flags_of(value);
  else if (name == "at") thing.at = point_of(value);
  else add_field(thing, name, value);
}

// Adds a thing once for each of its numbers. A "+" in place of them means the next free one from `unnumbered` on.
static void add_numbered(TableRoom& room, TableThing thing, const std::string& numbers) {
  int free = unnumbered;
  while (room.thing(free)) ++free;
  const std::vector<int> wanted = numbers == "+" ? std::vector{free} : numbers_of(numbers);
  for (int number : wanted) {
    if (room.thing(number)) throw RoomError(concat("number ", number, " stands there twice"));
    thing.number = number;
    room.things.push_back(thing);
  }
}

// Reads a part of a room's line, like "1-2 obj_cheeseslime escape=true".
static void read_things(TableRoom& room, const std::vector<std::string>& words) {
  if (words.size() < 2) throw RoomError("\"" + words[0] + "\" has no kind");
  TableThing thing;
  const bool is_door = words[1].starts_with('>');
  thing.kind = is_door ? &obj_door::kind : kind_named(words[1]);
  if (!thing.kind || !thing.kind->build) throw RoomError("there is no kind " + words[1]);
  if (is_door) thing.fields.push_back({"targetRoom", {words[1].substr(1)}});
  for (const std::string& word : std::span(words).subspan(2)) read_word(thing, word);
  for (const auto& [field, when] : thing.switches)
    if (field != "left") must_have(*thing.kind, field, {"true"});  // "left" mirrors a thing of any kind
  add_numbered(room, thing, words[0]);
}

// ---- Rooms -------------------------------------------------------------------------------------

static std::string theme_named(const std::string& name) {
  if (theme_of({.theme = name}).layers.empty()) throw RoomError("there is no theme \"" + name + "\"");
  return name;
}

static void read_size(TableRoom& room, const std::string& value) {
  const Point size = point_of(value);
  room.width = size.x;
  room.height = size.y;
}

// Reads a word that follows the room's name, like "size=2000,540", or its message.
static void read_word(TableRoom& room, const std::string& word) {
  const auto [name, value] = name_and_value(word);
  if (name == "size") read_size(room, value);
  else if (name == "open") room.open = split(value, ',');
  else if (name == "theme") room.theme = theme_named(value);
  else if (room.message.empty()) room.message = word;
  else throw RoomError("\"" + word + "\" is nothing that a room has");
}

static TableRoom room_of_line(const std::string& line, const std::string& theme) {
  const std::string head = split(line, ':')[0];
  if (head.size() == line.size()) throw RoomError("has no colon behind its name");
  const std::vector<std::string> words = words_of(head);
  if (words.empty()) throw RoomError("has no name");
  TableRoom room{.room = room_named(words[0]), .theme = theme};
  for (const std::string& word : std::span(words).subspan(1)) read_word(room, word);
  if (!room_file(room.room).empty())  // the game would load the map, and never this room
    throw RoomError(concat(room.room, " has a map"));
  for (const std::string& item : split(line.substr(head.size() + 1), ';'))
    if (const auto parts = words_of(item); !parts.empty()) read_things(room, parts);
  const auto place_in_hall = [](const TableThing& thing) { return std::pair(thing.last, thing.number); };
  std::ranges::stable_sort(room.things, {}, place_in_hall);
  return room;
}

// ---- A whole table -----------------------------------------------------------------------------

struct NumberedLine {
  int number;
  std::string text;
};

// A line that begins with a blank continues the one above it.
static std::vector<NumberedLine> joined_lines(const std::string& text) {
  std::vector<NumberedLine> joined;
  std::istringstream lines(text);
  std::string line;
  for (int number = 1; std::getline(lines, line); ++number) {
    if (line.starts_with(' ') && !joined.empty()) joined.back().text += line;
    else joined.push_back({number, line});
  }
  return joined;
}

std::vector<TableRoom> read_table(const std::string& text, const std::string& file, std::vector<std::string>& faults) {
  std::vector<TableRoom> rooms;
  std::string theme;
  for (const auto& [number, line] : joined_lines(text)) {
    if (line.empty() || line[0] == '#') continue;
    try {
      if (const auto name = after(line, "theme ")) theme = theme_named(*name);
      else rooms.push_back(room_of_line(line, theme));
    } catch (const RoomError& error) {
      faults.push_back(concat(file, ":", number, ": ", error.what()));
    }
  }
  return rooms;
}
