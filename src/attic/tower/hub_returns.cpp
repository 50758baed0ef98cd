// The scenes after each level of the first hub: the view visits the rooms that have changed.

#include "attic/tower/hub_steps.h"

#include "attic/tower/flags.h"
#include "attic/tower/level_scenes.h"
#include "global.h"
#include "level/objects/blocks/story_blocks.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/scenery/decorations.h"
#include "sprites.h"
#include "story/step_making.h"
#include "story/story_props.h"

// ---- After each level --------------------------------------------------------------------------

static Steps after_entrance() {
  const Steps pillars_fall{cutscene_wait(100), cutscene_entrance_middle(), cutscene_wait(100)};
  return go_and_see(visit("hub_vantrelllobby", 396, 750, on_floor, pillars_fall),
                    {cutscene_level_end("entrance"), cutscene_save_game()});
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
          cutscene_player_float(false),
          cutscene_level_end("medieval"),
          cutscene_save_game()};
}
static Steps after_chateau() {
  return go_and_see(visit("hub_warpath", 1888, 369, on_floor, {cutscene_wait(100)}),
                    {arrive("chateau"), cutscene_save_game()});
}
static Steps after_dungeon() {
  const Steps pots_fall{cutscene_wait(40), cutscene_dungeon_middle(), cutscene_wait(200)};
  return go_and_see(visit("hub_vantrellcomplex", 1696, 1600, in_air, pots_fall),
                    {cutscene_level_end("dungeon"), cutscene_save_game()});
}
static Steps after_forest() {
  return go_and_see(visit("hub_camp", 836, 434, in_air, {cutscene_wait(150)}), {cutscene_level_end("forest")});
}
static Steps after_ruin() {
  return go_and_see(visit("hub_medievallobby", 764, 946, on_floor, {cutscene_wait(100)}),
                    {cutscene_level_end("ruin"), cutscene_save_game()});
}
// The visited room is already in its later state, without its pillar: the scene makes one that can fall.
static Steps after_desert() {
  const Steps pillar_falls{once([](Runner&) { make<obj_solidpillar>(1152, 160); }), cutscene_wait(100),
                           cutscene_entrance_middle(), cutscene_wait(100)};
  return go_and_see(visit("hub_farmland", 1152, 384, on_floor, pillar_falls),
                    {cutscene_level_end("desert"), cutscene_save_game()});
}
static Steps after_space() {
  const Steps boat_lands{cutscene_wait(39), cutscene_space_middle(), cutscene_wait(150)};
  return go_and_see(visit("hub_port", 1152, 238, in_air, boat_lands),
                    {cutscene_level_end("space"), cutscene_save_game()});
}
static Steps after_farm() {
  const Steps queue_goes_home{cutscene_wait(10), cutscene_farm_middle()};
  return go_and_see(joined({visit("hub_superpinball", 966, 274, in_air, queue_goes_home),
                            visit("hub_golf", 555, 370, in_air, queue_goes_home)}),
                    {cutscene_level_end("farm"), cutscene_save_game()});
}
static Steps after_kidsparty() {
  const auto rise = [](obj_actor& mech) {
    constexpr double highest = 118;
    shake(3, 3);
    mech.y = std::max(mech.y - 2, highest);
    return mech.y == highest;
  };
  const Steps mech_rises{cutscene_wait(50), once([](Runner&) { bring(spr_pizzamech, 1632, 416); }),
                         move_actor(spr_pizzamech, rise), cutscene_wait(100)};
  return go_and_see(visit("hub_warpath", 1848, 750, in_air, mech_rises), {arrive("kidsparty"), cutscene_save_game()});
}
static Steps after_factory() {
  return go_and_see(joined({visit("hub_laundryroom", 428, 296, on_floor, {cutscene_wait(100)}),
                            visit("hub_pizzaboypizzpizza", 684, 506, on_floor, {cutscene_wait(100)})}),
                    {cutscene_level_end("factory"), cutscene_save_game()});
}
static Steps after_sewer() {
  const auto water_sinks = until([](Runner&) {
    constexpr double sinks_by = 32;
    bool is_low = !exists<obj_hubwater>();  // a room may have no water
    for (auto& water : all<obj_hubwater>()) {
      ++water.y;
      is_low |= water.y > water.start_y + sinks_by;
    }
    return is_low;
  });
  return go_and_see(visit("hub_laundryroom", 320, 288, in_air, {cutscene_wait(39), water_sinks, cutscene_wait(150)}),
                    {cutscene_level_end("sewer"), cutscene_save_game()});
}

// The painter sits in the middle of his boat.
static void seat_painter(const obj_actor& boat) {
  auto* painter = actor_with(spr_dizirozad_idle);
  if (!painter) return;
  painter->x = boat.x + boat.sprite->width / 2;
  painter->y = boat.y - 48;
}

// The painter comes home by boat: it falls to the water, and then sails to the right.
static Steps after_beach() {
  const auto speed = std::make_shared<double>(0);  // of the boat, which both moves share
  const auto bring_boat = [](Runner&) {
    const obj_actor& boat = bring(spr_cheeseboat, 632, 32);
    bring(spr_dizirozad_idle, 0, 0);
    seat_painter(boat);
  };
  const auto fall = [speed](obj_actor& boat) {
    constexpr double water = 448;
    boat.y = std::min(boat.y + *speed, water);
    *speed = boat.y < water ? std::min(*speed + 0.5, 20.0) : 0;
    seat_painter(boat);
    return boat.y == water;
  };
  const auto sail = [speed](obj_actor& boat) {
    global.beachcutscene = true;  // from now on, the rooms show their later state
    boat.x += *speed;
    *speed += 0.5;
    seat_painter(boat);
    return boat.x + boat.sprite->width >= room_width() - 32;
  };
  const Steps boat_comes_home{cutscene_wait(60), once(bring_boat), move_actor(spr_cheeseboat, fall),
                              move_actor(spr_cheeseboat, sail), thud(4), cutscene_wait(60)};
  return go_and_see(visit("hub_sewer", 923, 281, in_air, boat_comes_home), {cutscene_level_end("beach")});
}

static Steps after_graveyard() { return {cutscene_level_end("graveyard"), cutscene_save_game()}; }
static Steps after_mansion() { return {arrive("mansion"), cutscene_save_game()}; }
static Steps after_street() { return {arrive("street"), cutscene_save_game()}; }
static Steps after_pinball() { return {arrive("pinball"), cutscene_save_game()}; }
static Steps after_golf() { return {arrive("golf"), cutscene_save_game()}; }

// ---- Which of these scenes a return has --------------------------------------------------------

static constexpr struct Return {
  const char* room;
  const char* level;
  Steps (*scene)();
  bool shows_at_once = false;        // the visited rooms show their later state during the scene
  const char* only_after = nullptr;  // as `levelcompletename` has it, for a room with the scenes of several levels
} returns[] = {
    {.room = "hub_entrancelobby", .level = "entrance", .scene = after_entrance},
    {.room = "hub_medievallobby", .level = "chateau", .scene = after_chateau,
     .shows_at_once = true, .only_after = "CHATEAU"},
    {.room = "hub_medievallobby", .level = "medieval", .scene = after_medieval},
    {.room = "hub_dungeonlobby", .level = "dungeon", .scene = after_dungeon},
    {.room = "hub_island", .level = "forest", .scene = after_forest, .shows_at_once = true, .only_after = "FOREST"},
    {.room = "hub_island", .level = "beach", .scene = after_beach},
    {.room = "hub_ruinlobby", .level = "ruin", .scene = after_ruin, .shows_at_once = true},
    {.room = "hub_wasteland", .level = "desert", .scene = after_desert, .shows_at_once = true},
    {.room = "hub_farmland", .level = "space", .scene = after_space, .only_after = "SPACE"},
    {.room = "hub_farmland", .level = "farm", .scene = after_farm},
    {.room = "hub_pizzaboypizzpizza", .level = "kidsparty", .scene = after_kidsparty},
    {.room = "hub_industrialhall", .level = "factory", .scene = after_factory, .shows_at_once = true},
    {.room = "hub_sewer", .level = "sewer", .scene = after_sewer},
    {.room = "hub_hole", .level = "graveyard", .scene = after_graveyard},
    {.room = "hub_plains", .level = "mansion", .scene = after_mansion},
    {.room = "hub_radovevahall", .level = "street", .scene = after_street},
    {.room = "hub_pub", .level = "pinball", .scene = after_pinball},
    {.room = "hub_golf", .level = "golf", .scene = after_golf},
    {.room = "hub_freezerlobby", .level = "freezer", .scene = after_freezer},
    {.room = "hub_warpath", .level = "war", .scene = after_war},
};

// The way on which the player has just come back to this room. Null: he comes from no level.
static const Return* way_back_from_level() {
  if (!global.levelcomplete) return nullptr;
  for (const Return& way : returns)
    if (current_room() == way.room && (!way.only_after || global.levelcompletename == way.only_after)) return &way;
  return nullptr;
}

// The scene is shown once for each level. A later return only saves. A player who comes from no level sees nothing.
Steps return_scene() {
  const int frames = current_room() == "hub_radovevahall" ? 15 : 20;
  const Steps only_a_pause{cutscene_wait(frames)};  // the player goes on meanwhile, and sees nothing of it
  const Return* way = way_back_from_level();
  if (!way) return only_a_pause;
  if (!was_told(way->level)) {
    Steps scene = way->scene();
    if (way->shows_at_once) *story_flag(way->level) = true;
    return scene;
  }
  global.levelcomplete = false;
  if (current_room() == "hub_island") return only_a_pause;  // this room does not save
  return {cutscene_save_game()};
}
