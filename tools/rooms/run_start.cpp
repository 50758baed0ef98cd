#include "tools/rooms/run_start.h"

#include "devtools/key_script.h"
#include "engine/app.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/random_runs.h"
#include "player/core/player.h"
#include "startup.h"
#include "tools/rooms/runs.h"

DEFINE_KIND(RunCompanion)

void RunCompanion::room_start() {
  const Level* level = level_of(current_room());
  if (level && exists<obj_randomsecret>()) loaded = groups_loaded_in(*level);  // each room is of another level
}
void RunCompanion::room_end() {
  frames_here = 0;
  chance.seed(0);
}
void RunCompanion::begin_step() {
  ++frames_here;
  chance.seed(frames_here);
}

void step_with(const input::Snapshot& held) {
  input::set_held(held);
  app::step();
}

// A gate, or the plain door to the holiday's street
static bool leads_into_level(const Kind& kind) {
  return &kind == &obj_startgate::kind || &kind == &obj_pumpkindoor::kind;
}

static Room room_with_way_into(const Level& level) {
  auto names_it = [&](const PlacedField& field) {
    return field.name == "targetRoom" && field.text.text == level.first_room;
  };
  for (Room room : rooms_with_files())
    if (room.name().starts_with("tower_"))
      for (const Placed& thing : load_room(room)->placed)
        if (thing.kind && leads_into_level(*thing.kind) && std::ranges::any_of(thing.fields, names_it)) return room;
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

// Sets what a run's save begins with.
static void give(const std::string& text) {
  if (text == "prankster") {
    obj_player1& player = *first<obj_player1>();
    player.character = "N";
    player.scr_characterspr();
    return;
  }
  const SavedValue value = saved_value(text);
  const int number = value.number.value_or(1);
  if (value.key == "quorvex") global.quorvex = number;  // a rule of the long laps, which belongs to no slot
  else savesystem().ini_str.set(value.section, value.key, number);
}

static void prepare_save(const PlayedRun& run) {
  if (run.given.empty()) return;
  std::ranges::for_each(run.given, give);
  // The hall and the way in depend on the save, so they have to be entered once more.
  for (Room room : {room_named("tower_entrancehall"), current_room()}) {
    go_to_room(room);
    change_room_now();
  }
}

static void stand_before_gate(const Level& level) {
  for (const auto& way : all<Passage>()) {
    if (way.targetRoom != level.first_room || !leads_into_level(way.own_kind())) continue;
    first<obj_player1>()->x = (way.box().left + way.box().right) / 2;
    first<obj_player1>()->y = way.y;
    return;
  }
}

void go_in(const Level& level) {
  play_keys(concat("none*30 up none@", level.first_room, " none?normal"), [](const input::Snapshot& held) {
    step_with(held);
    return true;
  });
}

void begin_run(const PlayedRun& run) {
  const Level* level = level_named(run.level);
  if (!level || !room_has_file(room_named(level->first_room)))
    throw std::runtime_error(run.level + " has no record, or not the first room that this names");
  begin_new_game(*level);
  auto& companion = make<RunCompanion>();
  prepare_save(run);
  stand_before_gate(*level);
  companion.loaded = groups_loaded_in(*level);
  go_in(*level);
  frame_clock.reset();  // the way in takes a frame for each page that has to be loaded
}
