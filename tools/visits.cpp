#include "tools/visits.h"

#include <deque>
#include <set>

#include "engine/files.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/levels.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "menus/character_select.h"
#include "player/core/looks.h"
#include "startup.h"
#include "tests/bosses/manners.h"
#include "tests/bosses/roof.h"
#include "tests/transformations/givers.h"
#include "tools/rooms/run_start.h"

// The last escape has no folder: it leads through the tower.
static std::string folder_of(Room room) {
  if (room.name().starts_with("tower_escape")) return "exit";
  const files::Path file = room_file(room);
  return file.empty() ? "legacy" : file.parent_path().filename().string();
}

std::vector<VisitedPlace> places_in(const std::string& where) {
  static std::deque<PlayedRun> runs;  // for good: the places point to them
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
      const PlayedRun& run = runs.emplace_back(std::move(read));
      for (std::size_t line = 1; line < run.lines.size(); ++line)  // its first room is a place of its own
        add(folder, {.name = concat(run.level, "/", run.name, ":", line), .run = &run, .line = line});
    }
  return places;
}

void begin_anew(unsigned seed) {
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

// ---- Into a room -------------------------------------------------------------------------------

namespace {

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
  portal.begin_lap();
  remove(portal);
  global.fill = luck.whole(1, 300);  // what is left of the escape
  for (auto& clock : all<obj_wartimer>()) clock.set(luck.whole(1, 25));
}

void choose_player(obj_player& player, Chance& luck) {
  static constexpr void (*become[])(obj_player&) = {
      [](obj_player&) {},                         // stays the chef
      [](obj_player&) { cast_chefs(false); },     // gives the lead to the prankster
      [](obj_player&) { scr_switchvavevar(); },   // becomes the rider
      [](obj_player& player) {                    // becomes the prankster alone
        player.character = "N";
        player.scr_characterspr();
      },
  };
  luck.one_of(become)(player);
}

void choose_options(Chance& luck) {
  global.boss_invincible = luck.one_in(2);
  global.screenmode = luck.whole(screenmodes::FIXED, screenmodes::SCALE);
  for (auto mod : {&Mods::cindermoor, &Mods::toppingals, &Mods::kestrune, &Mods::forcehalloween})
    global.*mod = luck.one_in(6);
}

void choose_run(Room room, Chance& luck) {
  constexpr double escape_fill = 4000;  // of the escape's clock
  const Level* level = level_of(room);
  if (level) {
    global.leveltosave = level->key;
    global.leveltorestart = room_named(level->first_room);
  }
  choose_player(*first<obj_player1>(), luck);
  if (luck.one_in(2) && !near_a_fight(room)) begin_pizza_time(escape_fill, usual_points_clock);
  if (global.panic && level && luck.one_in(2)) begin_long_lap(luck);
}

constexpr struct {
  const char* room;
  const Manners& manners;
} guards[] = {
    {"boss_dizirozad", painter}, {"boss_vigilante", gunslinger}, {"boss_noise", prankster}, {"boss_fakepep", copycat}};

// Plays up to the middle of a fight with a player who can fight, as random keys would not get there.
void fight(Stage& stage, int frames) {
  for (const auto& guard : guards)
    if (current_room() == guard.room) return Fighter(stage, guard.manners).fight(frames);
  RoofFighter chef(stage);
  bool goes_on = true;
  for (int played = 0; played < frames && goes_on; ++played) goes_on = chef.play_frame();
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

// Enters a room. Chance chooses the door, the player, the phase of the run and the options.
void enter_room(Room room, Chance& luck, std::optional<Stage>& stage) {
  constexpr int longest_fight = 12'000;  // frames
  stage.emplace(room);
  if (const int doors = count<DoorMarker>()) start_game_in(room, nth<DoorMarker>(luck.whole(0, doors - 1))->letter());
  const auto* player = first<obj_player1>();
  if (!player) return;
  const Point start{player->x, player->y};
  choose_run(room, luck);
  restart_at(start);
  savesystem().load(1);
  choose_options(luck);
  if (is_fight(room)) fight(*stage, luck.whole(0, longest_fight));
}

// ---- Into a run --------------------------------------------------------------------------------

// Plays a run up to somewhere in this line.
void enter_run(const PlayedRun& run, std::size_t line, Chance& luck) {
  play_run(run, [&](const RunLine& next) { return &next != &run.lines[line]; });
  play_line(run.lines[line], luck.whole(1, 300));
  for (auto& companion : all<RunCompanion>()) remove(companion);
}

}  // namespace

void enter(const VisitedPlace& place, Chance& luck, std::optional<Stage>& stage) {
  if (place.run) enter_run(*place.run, place.line, luck);
  else enter_room(place.room, luck, stage);
}

void play_opening(Stage& stage, const Opening& opening, const std::function<void(const obj_player1&)>& seen) {
  obj_player1& player = stage.run(3).player();
  if (opening.form) give(stage, opening.form);
  Kind& kind = *kind_named(opening.kind);
  const Instance& thing = kind.members.empty() ? make(kind, player.x, player.y) : *kind.members.front();
  player.x = thing.x + opening.beside.x;
  player.y = thing.y + opening.beside.y;
  stage.play(opening.keys, seen);
}
