// The prankster's flight with his jetpack, which is his mach 3, and his slide on the ground.

#include "level/cycle/escape/pillar.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/launchers.h"
#include "player/core/effects.h"
#include "player/moveset/prankster.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static constexpr double thrown_back = 2.5, thrown_up = 3;  // by a wall, in pixels a frame

// ---- The flight --------------------------------------------------------------------------------

static void steer_flight(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.move = player.key_left + player.key_right;
  player.vsp = 0;
  if (player.key_up) player.vsp = -3;
  if (player.key_down) player.vsp = 3;
}

// Leaves wind, and at full speed now and then flames.
static void leave_wind(obj_player& player) {
  keep_effect<obj_crazyruneffect>(player, player.crazyruneffectid);
  if (player.sprite == player.spr_crazyrun) leave_flames(player, 220 + chance.whole(1, 180));
}

static void change_to_pogo(obj_player& player) {
  player.state = states::pogo;
  player.show(spr_playerN_pogostart);
  player.pogospeed = player.movespeed;
}

static void show_speed_of_flight(obj_player& player) {
  if (player.ended(player.spr_rollgetup)) player.sprite = spr_playerN_jetpackboost;  // after a slip out of a grab dash
  constexpr double fast = 20;
  if (std::abs(player.hsp) > fast && player.sprite != player.spr_crazyrun) {
    player.flash = true;
    player.sprite = player.spr_crazyrun;
  } else if (sunk_to(player.movespeed, fast) && player.sprite == player.spr_crazyrun) {
    player.sprite = spr_playerN_jetpackboost;
  }
}

static void slide_on_jetpack(obj_player& player) {
  player.state = states::machroll;
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  player.flash = false;
  player.sprite = spr_playerN_jetpackslide;
}

static bool meets_wall_on_jetpack(const obj_player& player) {
  const double beside = player.x + sign(player.hsp), y = player.y;
  if (!player.scr_solid(beside, y)) return false;
  const bool is_only_slope = player.touching<obj_slope>(beside, y) && !player.touching<obj_solid>(beside, y);
  const bool breaks = player.touching<obj_mach3solid>(beside, y) || player.touching<obj_metalblock>(beside, y) ||
                      player.touching<obj_destructibles>(beside, y) || player.touching<obj_hungrypillar>(beside, y);
  return !is_only_slope && !breaks;
}

// A flight at constant speed. The pogo stick, a jump, a slide and a wall end it. If several do at once, all of them
// act, and the last one decides the state.
void fly(obj_player& player) {
  steer_flight(player);
  const bool raises_wind = player.grounded && player.move == player.xscale && std::abs(player.hsp) < 24;
  if (raises_wind && !player.crazyruneffectid) leave_wind(player);
  if (player.key_attack2) change_to_pogo(player);
  show_speed_of_flight(player);
  if (player.key_jump2) {
    spin_off(player);
    player.puff(Puff::dash);
  }
  if (player.key_down && player.grounded && !player.touching<obj_dashpad>()) slide_on_jetpack(player);
  if (meets_wall_on_jetpack(player)) player.crash(thrown_back, thrown_up);
}

// ---- The slide ---------------------------------------------------------------------------------

void obj_player::scr_player_machroll() {
  if (!is_prankster()) {  // the character has changed during the slide: roll on as the chef
    state = states::tumble;
    sprite = spr_machroll;
    return scr_player_tumble();
  }
  hsp = xscale * movespeed + ride_conveyor();
  move = key_left + key_right;
  const double beside = x + xscale;
  // The back of a slope is a wall, and so is a slope that meets the ceiling.
  const bool is_blocked = scr_solid(beside, y) && !can_step_to(beside) && !touching<obj_destructibles>(beside, y);
  if (is_blocked) fall_back(thrown_back, thrown_up);
  const bool takes_off = !key_down || !grounded;
  if (takes_off && has_room_to_run()) {
    state = states::mach3;
    show(spr_playerN_jetpackboost);
  }
  if (grounded && !dashcloudid) {
    auto& cloud = make<obj_cloudeffect>(x, y + feet_below);
    cloud.scale_x = xscale;
    dashcloudid = cloud;
  }
  frame_speed = 0.8;
}
