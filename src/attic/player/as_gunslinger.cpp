// The gunslinger as a character of the player, "V": he shoots and throws dynamite. Only the console plays him.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/dynamite.h"
#include "sprites.h"

static void slow_down_on_ground(obj_player& player) {
  if (player.grounded) player.movespeed = Approach(player.movespeed, 0, 0.1);
}

// ---- The dynamite ------------------------------------------------------------------------------

static bool has_thrown_dynamite(const obj_player& player) {
  for (const auto& stick : all<obj_dynamite>())
    if (stick.playerid == AnyRef(player)) return true;
  return false;
}

static void throw_dynamite(obj_player& player, bool runs) {
  auto& stick = make<obj_dynamite>(player.x, player.y);
  stick.playerid = &player;
  stick.scale_x = player.xscale;
  stick.vsp = -6;
  if (player.state == states::crouch) stick.movespeed = 0;  // the stick falls at his feet
  if (runs) {
    stick.movespeed = player.movespeed + 4;
    player.vsp = -5;
  }
  go_into(player, states::dynamite, spr_playerV_dynamitethrow);
}

static void scr_player_dynamite(obj_player& player) {
  slow_down_on_ground(player);
  player.hsp = player.grounded ? 0 : player.xscale * player.movespeed;
  player.frame_speed = 0.4;
  const bool runs_on = player.key_attack && player.hsp != 0;
  if (player.at_last_frame()) player.state = runs_on ? states::mach2 : states::normal;
}

// ---- The revolver ------------------------------------------------------------------------------

static void fire_revolver(obj_player& player) {
  player.show(player.grounded ? spr_playerV_revolvershoot : spr_playerV_airrevolver);
  make<obj_shotgunbullet>(player.x + 20 * player.xscale, player.y + 20).scale_x = player.xscale;
}

static void put_revolver_away(obj_player& player) {
  player.state = states::normal;
  player.sprite = spr_playerV_revolverend;
  player.movespeed = 2;
}

// After a shot in the air, the player runs on if he has kept his speed.
static void end_shot_in_air(obj_player& player) {
  if (!player.grounded && !player.at_last_frame()) return;
  const bool runs_on = player.key_attack && reached(player.movespeed, 6);
  player.state = runs_on ? states::mach2 : states::normal;
}

// The player draws the revolver and holds it ready until the key is let go. Then he fires. After a shot on the ground
// he puts the revolver away.
static void scr_player_revolver(obj_player& player) {
  slow_down_on_ground(player);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = 0.4;
  if (player.ended(spr_playerV_revolverstart)) player.sprite = spr_playerV_revolverhold;
  if (player.shows(spr_playerV_revolverstart, spr_playerV_revolverhold)) {
    if (!player.key_slap) fire_revolver(player);
  } else if (player.ended(spr_playerV_revolvershoot)) {
    put_revolver_away(player);
  } else if (player.sprite == spr_playerV_airrevolver) {
    end_shot_in_air(player);
  }
}

// ---- Which weapon he takes ---------------------------------------------------------------------

static void use_weapon(obj_player& player) {
  const bool runs = player.in(states::mach1, states::mach2, states::mach3);
  if (!runs && !player.in(states::normal, states::jump, states::crouch)) return;
  if (player.key_shoot2 && !has_thrown_dynamite(player)) {
    throw_dynamite(player, runs);
  } else if (player.key_slap2) {
    player.input_buffer_slap = 0;
    go_into(player, states::revolver, spr_playerV_revolverstart);
  }
}

static const AddedRows<StandIn> weapons_of_v = {[](obj_player& player) {
  if (player.character == "V") use_weapon(player);
  return false;  // the script of his state runs, too
}};

static const AddedRows<StateRow> gunslingers_moves = {
    {states::revolver, scr_player_revolver},
    {states::dynamite, scr_player_dynamite},
};
