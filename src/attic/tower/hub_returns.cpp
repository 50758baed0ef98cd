// What the first hub shows after each of its levels: the view visits the rooms that have changed.

#include "attic/tower/hub_steps.h"

#include <stdexcept>

#include "attic/tower/flags.h"
#include "attic/tower/level_scenes.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/story_blocks.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/scenery/decorations.h"
#include "sprites.h"

static Steps after_entrance() {
  const Steps pillars_fall{cutscene_wait(100), cutscene_entrance_middle(), cutscene_wait(100)};
  return go_and_see(visit("hub_vantrelllobby", {396, 750}, on_floor, pillars_fall));
}
static Steps after_medieval() {
  const auto* player = first<obj_player1>();
  const double x = player->backtohubstartx, y = player->backtohubstarty;
  return {cutscene_medieval_start(),  // doubles stand in for the players while the view goes to the platforms
          cutscene_waitfor_sprite(obj_player1::kind),
          cutscene_medieval_start2(),
          cutscene_set_player_visible(false),
          cutscene_player_float(true),
          cutscene_player_pos_lerp(1173, 997, 0.03),
          cutscene_wait(40),
          cutscene_medieval_middle(),  // the platforms rise
          cutscene_player_pos_lerp(x, y, 0.03),
          cutscene_set_player_pos(x, y),
          cutscene_set_player_visible(true),
          cutscene_player_float(false)};
}
static Steps after_chateau() {
  const Steps look_at_soldier{cutscene_wait(100)};
  return go_and_see(visit("hub_warpath", {1888, 369}, on_floor, look_at_soldier));
}
static Steps after_dungeon() {
  const Steps pots_fall{cutscene_wait(40), cutscene_dungeon_middle(), cutscene_wait(200)};
  return go_and_see(visit("hub_vantrellcomplex", {1696, 1600}, in_air, pots_fall));
}
static Steps after_forest() {
  const Steps look_at_rider{cutscene_wait(150)};
  return go_and_see(visit("hub_camp", {836, 434}, in_air, look_at_rider));
}
static Steps after_ruin() {
  const Steps look_at_bomb_seller{cutscene_wait(100)};
  return go_and_see(visit("hub_medievallobby", {764, 946}, on_floor, look_at_bomb_seller));
}
// The visited room is already in its later state, without its pillar: the scene makes one that can fall.
static Steps after_desert() {
  const Steps pillar_falls{once([](Runner&) { make<obj_solidpillar>(1152, 160); }), cutscene_wait(100),
                           cutscene_entrance_middle(), cutscene_wait(100)};
  return go_and_see(visit("hub_farmland", {1152, 384}, on_floor, pillar_falls));
}
static Steps after_space() {
  const Steps boat_lands{cutscene_wait(39), cutscene_space_middle(), cutscene_wait(150)};
  return go_and_see(visit("hub_port", {1152, 238}, in_air, boat_lands));
}
static Steps after_farm() {
  const Steps queue_goes_home{cutscene_wait(10), cutscene_farm_middle()};
  return go_and_see(joined({visit("hub_superpinball", {966, 274}, in_air, queue_goes_home),
                            visit("hub_golf", {555, 370}, in_air, queue_goes_home)}));
}
static Steps after_kidsparty() {
  const auto rise = [](obj_actor& mech) {
    constexpr double highest = 118;
    shake(3, 3);
    mech.y = std::max(mech.y - 2, highest);
    return mech.y == highest;
  };
  const Steps mech_rises{cutscene_wait(50), once([](Runner&) { bring(spr_pizzamech, {1632, 416}); }),
                         move_actor(spr_pizzamech, rise), cutscene_wait(100)};
  return go_and_see(visit("hub_warpath", {1848, 750}, in_air, mech_rises));
}
static Steps after_factory() {
  const Steps look_at_washing_machine{cutscene_wait(100)}, look_at_new_gate{cutscene_wait(100)};
  return go_and_see(joined({visit("hub_laundryroom", {428, 296}, on_floor, look_at_washing_machine),
                            visit("hub_pizzaboypizzpizza", {684, 506}, on_floor, look_at_new_gate)}));
}
static Steps after_sewer() {
  const auto sink = [](Runner&) {
    constexpr double sinks_by = 32;
    bool is_low = !exists<obj_hubwater>();  // a room may have no water
    for (auto& water : all<obj_hubwater>()) {
      ++water.y;
      is_low |= water.y > water.start_y + sinks_by;
    }
    return is_low;
  };
  const Steps water_sinks{cutscene_wait(39), until(sink), cutscene_wait(150)};
  return go_and_see(visit("hub_laundryroom", {320, 288}, in_air, water_sinks));
}

// ---- Which of these scenes a return has --------------------------------------------------------

static Steps nothing() { return {}; }

static constexpr struct Return {
  const char* room;
  const char* level;
  Steps (*scene)() = nothing;        // what is shown before the players are free
  const char* only_after = nullptr;  // as `levelcompletename` has it, for a room to which several levels lead back
  bool begins_at_gate = false;       // puts the players where they left the hub
  bool shows_at_once = false;        // the visited rooms show their later state during the scene
  bool saves = true;                 // asks for a save, also on later returns, which show nothing
  int pause = 20;                    // frames that the runner stays if no level was finished. Nobody sees it
} returns[] = {
    {.room = "hub_entrancelobby", .level = "entrance", .scene = after_entrance},
    {.room = "hub_medievallobby", .level = "chateau", .scene = after_chateau, .only_after = "CHATEAU",
     .begins_at_gate = true, .shows_at_once = true},
    {.room = "hub_medievallobby", .level = "medieval", .scene = after_medieval, .begins_at_gate = true},
    {.room = "hub_dungeonlobby", .level = "dungeon", .scene = after_dungeon},
    {.room = "hub_island", .level = "forest", .scene = after_forest, .only_after = "FOREST",
     .shows_at_once = true, .saves = false},
    {.room = "hub_island", .level = "beach", .scene = after_beach, .saves = false},
    {.room = "hub_ruinlobby", .level = "ruin", .scene = after_ruin, .shows_at_once = true},
    {.room = "hub_wasteland", .level = "desert", .scene = after_desert, .shows_at_once = true},
    {.room = "hub_farmland", .level = "space", .scene = after_space, .only_after = "SPACE"},
    {.room = "hub_farmland", .level = "farm", .scene = after_farm},
    {.room = "hub_pizzaboypizzpizza", .level = "kidsparty", .scene = after_kidsparty},
    {.room = "hub_industrialhall", .level = "factory", .scene = after_factory, .shows_at_once = true},
    {.room = "hub_sewer", .level = "sewer", .scene = after_sewer},
    {.room = "hub_freezerlobby", .level = "freezer", .scene = after_freezer},
    {.room = "hub_warpath", .level = "war", .scene = after_war},
    {.room = "hub_hole", .level = "graveyard"},
    {.room = "hub_plains", .level = "mansion"},
    {.room = "hub_radovevahall", .level = "street", .pause = 15},
    {.room = "hub_pub", .level = "pinball"},
    {.room = "hub_golf", .level = "golf"},
};

static const Return& row_of_this_room() {
  for (const Return& one : returns)
    if (current_room() == one.room && (!one.only_after || global.levelcompletename == one.only_after)) return one;
  throw std::logic_error(concat("no level leads back to ", current_room()));
}

static void put_players_at_gate() {
  for (auto& player : all<obj_player>()) {
    player.x = player.backtohubstartx;
    player.y = player.backtohubstarty;
    player.tint = white;
  }
}

// The scene is shown once for each level. A later return is only saved, and a player who comes from no level sees
// nothing.
Steps return_scene() {
  const Return& here = row_of_this_room();
  const Steps only_a_pause{cutscene_wait(here.pause)};
  if (!global.levelcomplete) return only_a_pause;
  if (here.begins_at_gate) put_players_at_gate();
  const Steps save = here.saves ? Steps{cutscene_save_game()} : Steps{};
  if (was_told(here.level)) {
    global.levelcomplete = false;
    return here.saves ? save : only_a_pause;
  }
  if (here.shows_at_once) *story_flag(here.level) = true;
  return joined({here.scene(), {cutscene_level_end(here.level)}, save});
}
