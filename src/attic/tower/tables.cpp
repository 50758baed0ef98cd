#include "attic/tower/tables.h"

#include <algorithm>
#include <fstream>
#include <set>
#include <sstream>

#include "attic/tower/flags.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/doors.h"
#include "presentation/scenery/themes.h"

// ---- Conditions --------------------------------------------------------------------------------

static constexpr struct {
  std::string_view name;
  bool (*holds)();
} moments[] = {
    {"panic", [] { return global.panic; }},
    {"escape", [] { return global.panic && !global.divovu; }},
    {"levelcomplete", [] { return global.levelcomplete; }},
};

static bool holds(const std::string& name) {
  for (const auto& moment : moments)
    if (name == moment.name) return moment.holds();
  return was_told(name.c_str());
}

bool When::holds() const {
  return (any.empty() || std::ranges::any_of(any, ::holds)) && std::ranges::none_of(none, ::holds);
}

// ---- Reading -----------------------------------------------------------------------------------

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
    for (std::size_t at; (at = word.find("\\n")) != word.npos;) word.replace(at, 2, "\n");
  }
  return words;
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
    if (!story_flag(flag) && !std::ranges::count(moments, flag, &std::remove_cvref_t<decltype(moments[0])>::name))
      throw RoomError("there is no flag \"" + flag + "\"");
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

static void must_have(const Kind& kind, const std::string& field, const FieldText& value) {
  if (!std::unique_ptr<Instance>(kind.build())->set_field(field, value))
    throw RoomError(concat(kind.name, " has no field ", field));
}

static void take_word(TableThing& thing, const std::string& word) {
  const std::size_t equals = word.find('=');
  std::string name = word.substr(0, equals);
  const std::string value = equals == word.npos ? "" : word.substr(equals + 1);
  if (word == "left") thing.left = true;
  else if (word == "floor") thing.on_floor = true;
  else if (word == "hovers") thing.hovers = true;
  else if (word == "unbuilt") thing.unbuilt = true;
  else if (word == "last") thing.last = true;
  else if (equals == word.npos) throw RoomError("\"" + word + "\" is no field=value");
  else if (name == "if") thing.there.any = flags_of(value);
  else if (name == "unless") thing.there.none = flags_of(value);
  else if (name == "at") thing.at = point_of(value);
  else if (value.starts_with("if:")) thing.switches.push_back({name, {.any = flags_of(value.substr(3))}});
  else if (value.starts_with("unless:")) thing.switches.push_back({name, {.none = flags_of(value.substr(7))}});
  else {
    const bool early = name.starts_with("early.");
    if (early) name.erase(0, 6);
    must_have(*thing.kind, name, {value});
    thing.fields.push_back({name, {value}, early});
  }
}

// Reads a part of a room's line, like "1-2 obj_cheeseslime escape=true".
static void take_things(TableRoom& room, const std::vector<std::string>& words) {
  if (words.size() < 2) throw RoomError("\"" + words[0] + "\" says nothing of it");
  TableThing thing;
  const bool door = words[1].starts_with('>');
  thing.kind = door ? &obj_door::kind : kind_named(words[1]);
  if (!thing.kind || !thing.kind->build) throw RoomError("there is no kind " + words[1]);
  if (door) thing.fields.push_back({"targetRoom", {words[1].substr(1)}});
  for (std::size_t i = 2; i < words.size(); ++i) take_word(thing, words[i]);
  for (const auto& [field, when] : thing.switches)
    if (field != "left") must_have(*thing.kind, field, {"true"});

  auto taken = [&](int number) { return std::ranges::count(room.things, number, &TableThing::number) > 0; };
  int free = unnumbered;
  while (taken(free)) ++free;
  for (int number : words[0] == "+" ? std::vector{free} : numbers_of(words[0])) {
    if (taken(number)) throw RoomError(concat("number ", number, " stands there twice"));
    thing.number = number;
    room.things.push_back(thing);
  }
}

static std::string theme_named(const std::string& name) {
  if (theme_of({.theme = name}).layers.empty()) throw RoomError("there is no theme \"" + name + "\"");
  return name;
}

static void take_size(TableRoom& room, const std::string& value) {
  const Point size = point_of(value);
  room.width = size.x;
  room.height = size.y;
}

// Reads a line like: desert_3 "GOOD OL PIZZAMART" size=2000,540: 0 >desert_mart1; ...
static TableRoom room_of_line(const std::string& line, const std::string& theme) {
  const std::string head = split(line, ':')[0];
  if (head.size() == line.size()) throw RoomError("has no colon behind its name");
  TableRoom room{.theme = theme};
  for (const std::string& word : words_of(head)) {
    const std::size_t equals = word.find('=');
    const std::string name = word.substr(0, equals), value = equals == word.npos ? "" : word.substr(equals + 1);
    if (!room.room) room.room = room_named(word);
    else if (name == "size") take_size(room, value);
    else if (name == "open") room.open = value;
    else if (name == "theme") room.theme = theme_named(value);
    else if (room.message.empty()) room.message = word;
    else throw RoomError("\"" + word + "\" is nothing that a room has");
  }
  if (!room_file(room.room).empty()) throw RoomError(concat(room.room, " has a map"));
  for (const std::string& item : split(line.substr(head.size() + 1), ';'))
    if (const auto words = words_of(item); !words.empty()) take_things(room, words);
  std::ranges::stable_sort(room.things, {},
                           [](const TableThing& thing) { return std::pair(thing.last, thing.number); });
  return room;
}

std::vector<TableRoom> read_table(const std::string& text, const std::string& file, std::vector<std::string>& faults) {
  std::vector<TableRoom> rooms;
  std::string theme, line, next;
  int number = 0, begins = 0;  // line numbers: the last one read, and the first of the room
  auto take_line = [&]() {
    if (line.starts_with("theme ")) theme = theme_named(line.substr(6));
    else if (!line.empty() && line[0] != '#') rooms.push_back(room_of_line(line, theme));
  };
  std::istringstream lines(text);
  for (bool more = true; more;) {
    more = static_cast<bool>(std::getline(lines, next));
    ++number;
    if (more && next.starts_with(' ')) {
      line += next;
      continue;
    }
    try {
      take_line();
    } catch (const RoomError& error) {
      faults.push_back(concat(file, ":", begins, ": ", error.what()));
    }
    line = std::exchange(next, "");
    begins = number;
  }
  return rooms;
}

// ---- All rooms ---------------------------------------------------------------------------------

static void add(TableRoom& room, int number, Kind& kind, const char* field, const std::string& value) {
  if (!std::ranges::count(room.things, number, &TableThing::number))
    room.things.push_back({.number = number, .kind = &kind, .fields = {{field, {value}}}});
}

// Adds a way back to a room that is entered by a door or a portal, but has none.
static void add_way_back(TableRoom& room, const TableThing& way_in, Room from) {
  enum { door_back = way_back, portal_out, portal_in };
  auto is_way = [](const TableThing& thing) { return thing.kind->is(Passage::kind); };
  if (is_way(way_in) && std::ranges::none_of(room.things, is_way))
    add(room, door_back, obj_door::kind, "targetRoom", from.name());
  if (way_in.kind != &obj_secretportal::kind) return;
  add(room, portal_out, obj_secretportal::kind, "secret", "true");
  add(room, portal_in, obj_secretportalstart::kind, "visible", "true");
}

static void add_ways_back(std::vector<TableRoom>& rooms) {
  for (TableRoom& room : rooms)
    for (const TableThing& thing : room.things) {
      const Room target = thing.leads_to();
      const auto there = std::ranges::find(rooms, target, &TableRoom::room);
      if (target && target != room.room && there != rooms.end()) add_way_back(*there, thing, room.room);
    }
}

const std::vector<TableRoom>& table_rooms() {
  static const std::vector<TableRoom> rooms = [] {
    std::vector<TableRoom> all;
    std::vector<std::string> faults;
    std::error_code no_tables;
    const std::set<files::Path> tables(std::filesystem::directory_iterator(files::data("rooms/legacy"), no_tables), {});
    for (const files::Path& table : tables) {
      if (table.extension() != ".txt") continue;
      for (TableRoom& room : read_table(files::read(table).text, table.string(), faults)) {
        if (std::ranges::count(all, room.room, &TableRoom::room))
          faults.push_back(concat(table.string(), ": ", room.room, " stands there twice"));
        else all.push_back(std::move(room));
      }
    }
    for (const std::string& fault : faults) log_line(fault);
    add_ways_back(all);
    return all;
  }();
  return rooms;
}

const TableRoom* table_room(Room room) {
  const auto found = std::ranges::find(table_rooms(), room, &TableRoom::room);
  return found == table_rooms().end() ? nullptr : &*found;
}

std::string TableThing::field(std::string_view name) const {
  const auto found = std::ranges::find(fields, name, &PlacedField::name);
  return found == fields.end() ? "" : found->text.text;
}

bool TableThing::is_door() const { return kind->is(obj_door::kind) && !kind->is(obj_bossdoor::kind); }
