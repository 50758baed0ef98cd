/*
 * Shouts a hint while an `obj_player1` is near the door, and opens the options for a player who
 * walks in. That player is held in the actor state until `obj_option::destroyed` sets it back to
 * normal.
 */
#include "menus/options/option_door.h"

#include "frame/languages.h"
#include "menus/options/options.h"
#include "player/core/player.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_optiondoor)

void obj_optiondoor::create() {
  sprite = spr_optiondoor;
  frame_speed = 0.35;
  depth = 99;
}

void obj_optiondoor::step() {
  constexpr double near = 50;     // pixels
  constexpr int shout_lasts = 2;  // frames: renewed in each step while the player is near
  const auto* player = first<obj_player1>();
  if (player && box_distance(*this, *player) <= near) tv_shout(lang_get_value("shout_option"), shout_lasts);
}

static bool a_scene_moves_players() {
  for (const auto& player : all<obj_player>())
    if (player.state == states::actor) return true;
  return false;
}

void obj_optiondoor::touch(obj_player& player) {
  const bool walks_in = player.is(traits::walks_in) && player.key_up && player.grounded;
  // Closing the options releases all players in the actor state, so opening them during a scene
  // would end up freeing players whom the scene still moves.
  if (!walks_in || exists<obj_option>() || a_scene_moves_players()) return;
  make<obj_option>(player.x, player.y);
  player.state = states::actor;  // until the options close
  player.hsp = 0;
  player.sprite = player.spr_idle;
}
