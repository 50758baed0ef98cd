#include "tools/visits.h"

#include <set>

#include "engine/files.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/levels.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "player/core/who_is_played.h"
#include "startup.h"
#include "tests/bosses/guards.h"
#include "tests/bosses/roof.h"
#include "tests/transformations/givers.h"
#include "tools/rooms/run_companion.h"

// The room's folder in rooms/: "practice" for rooms/practice/forms/knight.tmx. The last escape has no folder: it leads
// through the tower.
static std::string folder_of(Room room) {
  if (room.name().starts_with("tower_escape")) return "exit";
  const files::Path file = room_file(room);
  return file.empty() ? "legacy" : file.lexically_relative(files::data("rooms")).begin()->string();
}

std::vector<VisitedPlace> places_in(const std::string& where) {
  std::vector<VisitedPlace> places;
  std::set<std::string> folders;
  const auto add = [&](const std::string& folder, const VisitedPlace& place) {
    if (where == "everywhere" || where == folder || where == place.name) places.push_back(place);
  };
  for (Room room : all_rooms()) {
    folders.insert(folder_of(room));
    add(folder_of(room), {room.name(), room});
  }
  for (const std::string& folder : folders)
    for (PlayedRun& read : runs_of(folder)) {
      const auto run = std::make_shared<const PlayedRun>(std::move(read));
      for (std::size_t line = 1; line < run->lines.size(); ++line)  // its first room is a place of its own
        add(folder, {concat(run->level, "/", run->name, ":", line), PlaceInRun{run, line}});
    }
  return places;
}

namespace {

void reset_program(unsigned seed) {
  files::use_empty_save_folder();
  input::reset();
  static_cast<Options&>(global) = {};
  static_cast<Mods&>(global) = {};
  scr_initinput(Ini());
  frame_clock.reset();
  frame_clock.set_today({2000, 1, 1});
  take_held_frames();
  chance.seed(seed);
  chance_of_looks.seed(seed);
}

// True in a fight's room and right before it, where there is never pizza time.
bool near_a_fight(Room room) {
  for (const auto& way : all<Passage>())
    if (is_fight(way.targetRoom)) return true;
  return is_fight(room);
}

// Begins the third, fourth or fifth lap with little time left: by the extended rules, a lost lap can begin anew.
void begin_long_lap(Chance& luck) {
  global.laps = luck.whole(1, 3);  // portals behind the player; `begin_lap` adds one
  global.lap5_unlock = true;
  global.quorvex = luck.whole(0, 1);
  auto& portal = make<obj_lapportal>();
  begin_lap(portal);
  remove(portal);
  global.fill = luck.whole(1, 300);  // what is left of the escape
  for (auto& clock : all<obj_wartimer>()) clock.set(luck.whole(1, 25));
}

void choose_player(obj_player& player, Chance& luck) {
  switch (luck.whole(0, 3)) {
    case 0: return;                      // stays the chef
    case 1: return cast_chefs(false);    // looks like the prankster, and keeps the chef's moves
    case 2: return scr_switchvavevar();  // becomes the rider
    default:                             // becomes the prankster, with his own moves
      player.character = "N";
      player.scr_characterspr();
  }
}

void choose_player_and_phase(Room room, Chance& luck) {
  const Level* level = level_of(room);
  if (level) {
    global.leveltosave = level->key;
    global.leveltorestart = room_named(level->first_room);
  }
  choose_player(*first<obj_player1>(), luck);
  constexpr double escape_fill = 4000;  // of the escape's clock
  if (luck.one_in(2) && !near_a_fight(room)) begin_pizza_time(escape_fill, usual_points_clock);
  if (global.panic && level && luck.one_in(2)) begin_long_lap(luck);
}

void choose_options(Chance& luck) {
  global.boss_invincible = luck.one_in(2);
  global.screenmode = luck.whole(screenmodes::FIXED, screenmodes::SCALE);
  for (auto mod : {&Mods::cindermoor, &Mods::toppingals, &Mods::kestrune, &Mods::forcehalloween})
    global.*mod = luck.one_in(6);
}

// Plays up to the middle of a fight with a player who can fight, as random keys would not get there.
void fight(Stage& stage, int frames) {
  for (const Guard& guard : guards)
    if (current_room() == arena(guard)) return Fighter(stage, guard.manners).fight(frames);
  RoofFighter chef(stage);
  for (int played = 0; played < frames && chef.play_frame(); ++played) {}
}

// What stands in a room depends on the phase of the run, so the player enters it again, and stands where he did.
void restart_at(const Point& start) {
  restart_room();
  change_room_now();
  if (auto* player = first<obj_player1>()) {
    player->x = start.x;
    player->y = start.y;
  }
}

}  // namespace

void VisitedGame::begin(const VisitedPlace& place, unsigned seed) {
  stage_.reset();
  reset_program(seed);
  luck_.seed(seed);
  std::visit([this](const auto& start) { enter(start); }, place.start);
}

void VisitedGame::enter(Room room) {
  constexpr int longest_fight = 12'000;  // frames
  stage_.emplace(room);
  if (const int doors = count<DoorMarker>()) start_game_in(room, nth<DoorMarker>(luck_.whole(0, doors - 1))->letter());
  const auto* player = first<obj_player1>();
  if (!player) return;
  const Point start{player->x, player->y};
  choose_player_and_phase(room, luck_);
  restart_at(start);
  savesystem().load(1);
  choose_options(luck_);
  if (is_fight(room)) fight(*stage_, luck_.whole(0, longest_fight));
}

// Plays the run up to somewhere in this line.
void VisitedGame::enter(const PlaceInRun& place) {
  const RunLine& last = place.run->lines[place.line];
  play_run(*place.run, [&](const RunLine& next) { return &next != &last; });
  play_start_of(last, luck_.whole(1, 300));
  for (auto& companion : all<RunCompanion>()) remove(companion);
}

void VisitedGame::enter(const Opening* opening) {
  Stage& stage = stage_.emplace(room_named(opening->room));
  obj_player1& player = stage.run(3).player();
  if (opening->form) give(stage, opening->form);
  Kind& kind = *kind_named(opening->kind);
  const Instance& thing = kind.members.empty() ? make(kind, player.x, player.y) : *kind.members.front();
  player.x = thing.x + opening->beside.x;
  player.y = thing.y + opening->beside.y;
  stage.play(opening->keys, [this](const obj_player& seen) {
    ++tally_.frames;
    tally_.note_state(seen);
  });
}
