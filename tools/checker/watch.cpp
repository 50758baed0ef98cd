#include "tools/checker/watch.h"

#include <functional>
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
#include "tools/checker/odd_enemies.h"

namespace {

enum Phase { calm, pizza_time, second_lap };
constexpr const char* phase_names[] = {"", " in pizza time", " on the second lap"};  // as a report ends with them

using Found = std::map<std::string, Phase>;  // each oddity once, whatever the way in
using Report = std::function<void(const std::string& oddity)>;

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
void use_up_the_room() {
  for (Instance* thing : Instance::kind.members) {
    if (!thing->placed() || thing->is<obj_escapecollect>()) continue;
    if (thing->is<Breakable>() || thing->is<Collectible>()) global.saveroom.add(thing->id());
    if (const auto* enemy = thing->as<obj_baddie>(); enemy && !enemy->escape) global.baddieroom.add(thing->id());
  }
}

void begin_pizza_time() {
  constexpr double no_end = 1e9;  // the escape's time never runs out
  global.panic = true;
  global.fill = no_end;
}

void begin_second_lap() {
  global.lap = true;
  global.laps = 1;
  use_up_the_room();
}

// Each phase goes on from the one before, as in a run: the player enters the room once more.
void come_in(Room room, const std::string& door, Phase phase) {
  input::set({});
  frame_clock.reset();
  chance.seed(1);
  start_game_in(room, door);
  if (phase == calm) return;
  begin_pizza_time();
  enter_again(room, door);
  if (phase == pizza_time) return;
  begin_second_lap();
  enter_again(room, door);
}

// True if the player has come in at the place of a gate, which shuts as soon as he has left it.
bool stands_in_a_gate() {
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

// Ends when the player leaves the room, even if he comes back into the same one, as after an arrest.
struct StillHere : Instance {
  KIND(StillHere, Instance)
};
DEFINE_KIND(StillHere)

void meet_newcomers(std::vector<WatchedEnemy>& enemies) {
  for (const auto& enemy : all<obj_baddie>())
    if (!std::ranges::count(enemies, enemy.id(), &WatchedEnemy::id)) enemies.emplace_back(enemy);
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

struct Score {  // as it is when this is made
  int combo = global.combo, killed = global.enemykilled;
};

// Looks at the enemies after a frame, and forgets those that are gone.
void watch_enemies(std::vector<WatchedEnemy>& enemies, const Score& before, const Report& report) {
  for (WatchedEnemy& enemy : enemies)
    if (const std::string oddity = enemy.watch(); !oddity.empty()) report(oddity);
  const bool was_bombed = exists<obj_canonexplosion>();  // an enemy's bomb may kill another enemy
  const bool has_a_cause = was_bombed || std::ranges::any_of(enemies, &WatchedEnemy::is_beaten);
  if (global.combo > before.combo && !has_a_cause) report(concat(current_room(), ": a combo begins by itself"));
  const int gone = static_cast<int>(std::erase_if(enemies, std::mem_fn(&WatchedEnemy::is_gone)));
  if (global.enemykilled > before.killed + gone) report(concat(current_room(), ": an enemy dies as it comes out"));
}

// Lets a player stand still for 20 seconds, or for as long as he stays in the room.
void watch_frames(Room room, const std::string& door, const Report& report) {
  const AnyRef still_here = make<StillHere>();
  std::vector<WatchedEnemy> enemies;
  for (int frame = 0; frame < 20 * second; ++frame) {
    if (frame == second) spring_the_ambush();  // from now on, the player may be hurt
    meet_newcomers(enemies);
    const Score before{};
    app::unseen_step();
    if (!still_here) return;
    watch_enemies(enemies, before, report);
    const bool is_hurt_at_once = frame < second && global.player_damage;
    if (is_hurt_at_once && !exists<obj_fakevavazuz>())  // a copy of the player hurts him if he stands still
      report(concat(room, ": a player who comes in by ", door, " is hurt at once"));
  }
}

void watch_visit(Room room, const std::string& door, Phase phase, Found& found) {
  come_in(room, door, phase);
  if (current_room() != room || stands_in_a_gate()) return;
  auto report = [&](const std::string& oddity) { found.try_emplace(oddity, phase); };
  std::ranges::for_each(find_misplaced(), report);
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
  for (const auto& [oddity, phase] : found) faults.push_back(oddity + phase_names[phase]);
  return faults;
}

// ---- The rooms of play ---------------------------------------------------------------------------

bool has_map_in(Room room, const char* folder) {
  const files::Path map = files::Path(room_file(room)).lexically_relative(files::data("rooms"));
  return std::find(map.begin(), map.end(), folder) != map.end();
}

std::vector<Room> rooms_of_play() {
  std::vector<Room> rooms = rooms_with_files();
  std::erase_if(rooms, [](Room room) {
    return has_map_in(room, "practice") || has_map_in(room, "test") || has_map_in(room, "legacy");
  });
  return rooms;
}
