// Begins a played run: a new game that leads into the level.

#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "player/core/player.h"
#include "startup.h"
#include "tools/rooms/run_companion.h"
#include "tools/rooms/runs.h"

// A gate, or the plain door to the holiday's street
static bool leads_into_level(const Kind& kind) {
  return &kind == &obj_startgate::kind || &kind == &obj_pumpkindoor::kind;
}

static Room room_with_way_into(const Level& level) {
  auto names_level = [&](const PlacedField& field) {
    return field.name == "targetRoom" && field.text.text == level.first_room;
  };
  auto leads_there = [&](const Placed& thing) {
    return thing.kind && leads_into_level(*thing.kind) && std::ranges::any_of(thing.fields, names_level);
  };
  for (Room room : rooms_with_files())
    if (room.name().starts_with("tower_") && std::ranges::any_of(load_room(room)->placed, leads_there)) return room;
  throw std::runtime_error(concat("nothing in the tower leads to ", level.first_room));
}

// Begins a game in the room with the way into the level, always at the same time and with the same luck.
static void begin_new_game(const Level& level) {
  const bool in_the_holiday = facts_of(room_named(level.first_room)).trick_or_treat;
  input::set({});
  frame_clock.reset();
  frame_clock.set_today(in_the_holiday ? Date{2000, 10, 31} : Date{2000, 1, 1});
  chance.seed(1);
  start_game_in(room_with_way_into(level));
  if (in_the_holiday) global.game_judgement[0] = "notbad";  // the holiday's door opens after a finished game
}

// `word` stands behind "given" in the run's file.
static void give(const std::string& word) {
  if (word == "prankster") {
    auto& player = *first<obj_player1>();
    player.character = "N";
    player.scr_characterspr();
  } else if (word == "rules.quorvex") {
    global.quorvex = 1;
  } else {
    const SavedValue value = saved_value(word);
    savesystem().ini_str.set(value.section, value.key, value.number.value_or(1));
  }
}

static void give_all(const std::vector<std::string>& words) {
  if (words.empty()) return;
  std::ranges::for_each(words, give);
  // The hall and the way in depend on the save, so they have to be entered once more.
  for (Room room : {room_named("tower_entrancehall"), current_room()}) {
    go_to_room(room);
    change_room_now();
  }
}

static void stand_before_gate(const Level& level) {
  auto& player = *first<obj_player1>();
  for (const auto& way : all<Passage>())
    if (way.targetRoom == level.first_room && leads_into_level(way.own_kind())) {
      player.x = (way.box().left + way.box().right) / 2;
      player.y = way.y;
      return;
    }
  throw std::runtime_error(concat("no gate in ", current_room().name(), " leads to ", level.first_room));
}

void begin_run(const PlayedRun& run) {
  const Level* level = level_named(run.level);
  if (!level || !room_has_file(room_named(level->first_room)))
    throw std::runtime_error("there is no level " + run.level + ", or its first room is missing");
  begin_new_game(*level);
  auto& companion = make<RunCompanion>();  // seeds `chance` for all rooms that are entered from here on
  give_all(run.given);
  stand_before_gate(*level);
  companion.enter(*level);
  frame_clock.reset();  // the way in takes a frame for each page that has to be loaded
}
