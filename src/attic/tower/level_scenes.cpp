/*
 * Supplies the steps that open hub scenes, change something in a visited room, and close the scene
 * after a level. The middle steps act on objects of the room in view when they run, so they belong
 * after the change of room. Doubles pass through three steps: one leaves them hidden, the next
 * shows them, and cutscene_level_end removes them.
 */
#include "attic/tower/level_scenes.h"

#include "attic/story/scene_steps.h"
#include "attic/tower/characters.h"
#include "attic/tower/flags.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/story_blocks.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/platforms.h"
#include "level/objects/toys/props.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"
#include "story/story_props.h"

// The double stands in for a player who leaves to show other places. It stays hidden until he does.
static void leave_double(const obj_player& player) {
  auto& copy = make<obj_actor>(player.x, player.y);
  copy.visible = false;
  // Besides giving the colours, this is the mark by which remove_doubles tells doubles from other
  // actors.
  copy.use_palette = true;
  copy.spr_palette = player.spr_palette;
  copy.paletteselect = player.paletteselect;
  copy.depth = player.depth;
  copy.frame_speed = 0.35;
  copy.sprite = player.sprite;
  copy.scale_x = player.xscale;
  copy.spr_idle = player.spr_idle;
}

static void remove_doubles() {
  for (auto& actor : all<obj_actor>())
    if (actor.use_palette) remove(actor);  // no other actor of the hub wears a player's colours
}

static void turn_players_to_view(Runner&) {
  for (auto& player : all<obj_player>()) {
    if (!check_player_coop(player)) continue;
    player.state = states::actor;
    player.sprite = player.spr_walkfront;
    player.frame_speed = 0.35;
  }
}

cutscene_step cutscene_entrance_start() { return once(turn_players_to_view); }

cutscene_step cutscene_medieval_start() {
  return once([](Runner& runner) {
    // The turn comes first because leave_double copies the sprite, so the double starts with
    // spr_walkfront.
    turn_players_to_view(runner);
    for (auto& player : all<obj_player>())
      if (check_player_coop(player)) leave_double(player);
  });
}

cutscene_step cutscene_medieval_start2() {
  return for_all<obj_actor>(obj_actor::kind, [](obj_actor& actor) {
    // Actors without an spr_idle keep their picture, but are made visible as well.
    if (actor.spr_idle) actor.sprite = actor.spr_idle;
    actor.visible = true;
  });
}

cutscene_step cutscene_entrance_middle() {
  return for_all<obj_solidpillar>(obj_solidpillar::kind, [](obj_solidpillar& pillar) {
    pillar.destroy = true;  // a mark of the pillar's: it bursts when it goes, and stays gone
    destroy(pillar);
  });
}

cutscene_step cutscene_dungeon_middle() {
  return once([](Runner&) { destroy_all<obj_lavapot>(); });
}

cutscene_step cutscene_medieval_middle() {
  return until_required<obj_knightplatform>([](Runner&, obj_knightplatform& platform) {
    shake(5, 10);
    platform.y = Approach(platform.y, platform.y_to, 5);
    // The exact comparison relies on Approach stopping at y_to and not stepping past it.
    return platform.y == platform.y_to;
  });
}

cutscene_step cutscene_farm_middle() {
  return until([](Runner&) {
    // Starting with true when there are no hens ends the step at once; with false it would wait
    // forever.
    bool has_gone = !exists<obj_duva_inline>();  // a room may have no queue
    for (auto& hen : all<obj_duva_inline>()) {
      hen.sprite = spr_mortwalk;
      hen.x += 5 * hen.dir;
      // Collecting the result instead of returning here lets every hen move on the last call, too.
      has_gone |= !point_in_camera(hen.x, hen.y);
    }
    return has_gone;
  });
}

cutscene_step cutscene_space_middle() {
  return once([](Runner&) { make<obj_cheeseboat>(1024, -128); });
}

cutscene_step cutscene_level_end(const char* level) {
  // Only the pointer is kept, so the text must outlive the step. The table in hub_returns.cpp
  // passes string literals, which do.
  return once([level](Runner&) {
    remove_doubles();
    for (auto& player : all<obj_player>()) {
      if (!check_player_coop(player)) continue;
      player.state = states::normal;
      player.x = player.backtohubstartx;
      player.y = player.backtohubstarty;
    }
    // return_scene picks its row and decides on a scene by these two values, so they are cleared
    // only here, at the end. The story told below keeps the scene from being shown again after a
    // later win.
    global.levelcomplete = false;
    global.levelcompletename.clear();
    mark_as_told(level);
  });
}
