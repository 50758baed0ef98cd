#include "tools/checker/watch.h"

#include <map>

#include "enemies/framework/spawners.h"
#include "enemies/monsters/fake_player.h"
#include "engine/app.h"
#include "engine/input.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/culling.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/run/run.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/switches.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "rooms/terrain.h"
#include "sound/layer.h"
#include "sound/sound_event.h"
#include "startup.h"

namespace {

constexpr int second = 60, lifetime = 20 * second;

enum Phase { calm, pizza_time, second_lap };
constexpr const char* when[] = {"", " in pizza time", " on the second lap"};

using Found = std::map<std::string, Phase>;  // each oddity once, whatever the way in
using Report = std::function<void(const std::string& oddity)>;

// Ends when the player leaves the room, even if he comes back into the same one, as after an arrest.
struct StillHere : Instance {
  KIND(StillHere, Instance)
};
DEFINE_KIND(StillHere)

// ---- Coming in -----------------------------------------------------------------------------------

void enter_again(Room room, const std::string& door) {
  for (auto& player : all<obj_player>()) {
    player.targetDoor = door;
    player.arrives = {.by = Arrival::set_down};
  }
  go_to_room(room);
  change_room_now();
}

// Uses up all that does not come back on a lap.
void use_up() {
  for (Instance* thing : Instance::kind.members) {
    if (!thing->placed() || thing->is<obj_escapecollect>()) continue;
    if (thing->is<Breakable>() || thing->is<Collectible>()) global.saveroom.add(thing->id());
    if (const auto* enemy = thing->as<obj_baddie>(); enemy && !enemy->escape) global.baddieroom.add(thing->id());
  }
}

// A new game begins before pizza time. So for the later phases, the player enters the room again.
void come_in(Room room, const std::string& door, Phase phase) {
  input::set({});
  frame_clock.reset();
  chance.seed(1);
  start_game_in(room, door);
  if (phase == calm) return;
  constexpr double no_end = 1e9;  // the escape's time never runs out
  global.panic = true;
  global.fill = no_end;
  enter_again(room, door);
  if (phase == pizza_time) return;
  global.lap = true;
  global.laps = 1;
  use_up();
  enter_again(room, door);
}

// True if this way in is a gate that shuts as soon as the player has stepped out of it.
bool is_shut() {
  for (const auto& gate : all<Gate>())
    if (gate.alarms[Gate::tries_again].running()) return true;
  return false;
}

// Wakes also the enemies that sleep far from the player, and those that wait for the escape.
void wake_everybody() {
  for (auto& culling : all<obj_cullingsystem>()) remove(culling);
  if (!global.panic) return;
  for (auto& held : all<obj_escapespawn>())
    if (held.baddieID.exists()) held.let_out();
}

void spring_the_ambush() {
  for (auto& hidden : all<obj_supriseenemy>()) hidden.alarms[obj_supriseenemy::appears] = 1;
}

// ---- Looking on ----------------------------------------------------------------------------------

void meet_newcomers(std::vector<Dweller>& dwellers) {
  for (const auto& enemy : all<obj_baddie>()) {
    if (std::ranges::count(dwellers, enemy.id(), &Dweller::id)) continue;
    const std::string name =
        enemy.placed() ? placed_name(enemy) : concat(current_room(), ": a new ", enemy.own_kind().name);
    dwellers.push_back({.self = &enemy,
                        .id = enemy.id(),
                        .name = concat(name, " at ", pixel(enemy.x), ",", pixel(enemy.y)),
                        .at = {enemy.x, enemy.y},
                        .facing = enemy.facing()});
  }
}

// Finds sounds that go on after the player and all that follows him have left the room. Needs the sound files.
void find_endless_sounds(Room room, const Report& report) {
  const Room silence = room_named("silence");
  add_room(room_of_terrain(silence, {"P.........", "##########"}));
  end_parts_of_run();
  go_to_room(silence);
  for (int frame = 0; frame < second; ++frame) app::unseen_step();
  for (const auto& layer : all<obj_soundlayer>())
    for (const SoundEvent& sound : layer.sounds()) {
      const bool is_of_player = sound->name.starts_with("sfx/pep/");
      if (sound->group == audio::effects && sound->looping && !is_of_player)
        report(concat(room, ": ", sound->name, " never ends"));
    }
}

struct Counts {
  int combo, killed;
};
Counts counts_now() { return {.combo = global.combo, .killed = global.enemykilled}; }

// Looks at the enemies after a frame.
void watch_enemies(std::vector<Dweller>& dwellers, const Counts& before, const Report& report) {
  for (Dweller& enemy : dwellers)
    if (const char* oddity = watch_enemy(enemy)) report(concat(enemy.name, " ", oddity));
  const bool bombed = exists<obj_canonexplosion>();  // an enemy's bomb may kill another enemy
  if (global.combo > before.combo && !bombed && std::ranges::none_of(dwellers, is_beaten))
    report(concat(current_room(), ": a combo begins by itself"));
  const int gone = static_cast<int>(std::erase_if(dwellers, [](const Dweller& one) { return !one.self.exists(); }));
  if (global.enemykilled > before.killed + gone) report(concat(current_room(), ": an enemy dies as it comes out"));
}

// Lets a player stand still in the room, for as long as he stays there.
void watch_frames(Room room, const std::string& door, const Report& report) {
  const AnyRef still_here = make<StillHere>();
  std::vector<Dweller> dwellers;
  for (int frame = 0; frame < lifetime; ++frame) {
    if (frame == second) spring_the_ambush();  // from now on, the player may be hurt
    meet_newcomers(dwellers);
    const Counts before = counts_now();
    app::unseen_step();
    if (!still_here) return;
    watch_enemies(dwellers, before, report);
    const bool mimicked = exists<obj_fakevavazuz>();  // it hurts a player who stands still
    if (frame < second && global.player_damage && !mimicked)
      report(concat(room, ": a player who comes in by ", door, " is hurt at once"));
  }
}

void watch_visit(Room room, const std::string& door, Phase phase, Found& found) {
  come_in(room, door, phase);
  if (current_room() != room || is_shut()) return;
  auto report = [&](const std::string& oddity) { found.try_emplace(oddity, phase); };
  find_misplaced([&](const Instance& thing, const char* oddity) {
    report(concat(placed_name(thing), " at ", pixel(thing.x), ",", pixel(thing.y), " ", oddity));
  });
  wake_everybody();
  watch_frames(room, door, report);
  for (const auto& button : all<EnemyButton>())
    if (button.active) report(placed_name(button) + " is pressed by itself");
  if (phase == calm) find_endless_sounds(room, report);
}

std::vector<std::string> ways_into(Room room) {
  std::vector<std::string> doors;
  for (const Placed& thing : load_room(room)->placed)
    if (thing.kind && thing.kind->is(DoorMarker::kind))
      doors.push_back(thing.kind_name.substr(std::string_view("obj_door").size()));
  if (doors.empty()) doors.push_back("S");  // the room of a secret, which one enters by its portal
  return doors;
}

}  // namespace

Faults watch_room(Room room) {
  Found found;
  const std::vector<std::string> doors = ways_into(room);
  for (const Phase phase : {calm, pizza_time})
    for (const std::string& door : doors) watch_visit(room, door, phase, found);
  watch_visit(room, doors[0], second_lap, found);
  empty_world();
  Faults faults;
  for (const auto& [oddity, phase] : found) faults.push_back(oddity + when[phase]);
  return faults;
}

std::vector<Room> rooms_of_play() {
  std::vector<Room> rooms = rooms_with_files();
  std::erase_if(rooms, [](Room room) {
    auto lies_in = [file = room_file(room)](const char* folder) { return file.find(folder) != std::string::npos; };
    return lies_in("/practice/") || lies_in("/test/") || lies_in("/legacy/");
  });
  return rooms;
}
