// The prankster's pogo stick, on which he hops instead of running. Hopping on in one direction charges him up, and he
// spends the charge on a super jump or on a flight with his jetpack.

#include "player/core/effects.h"
#include "player/core/player.h"
#include "player/moveset/prankster.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Getting on --------------------------------------------------------------------------------

// A charged player winds up for a flight or a super jump instead: see `spend_charge`.
void use_pogo(obj_player& player) {
  if (player.pogochargeactive) {
    if (!player.key_attack2) return;
    player.state = states::Sjumpprep;
    player.show(player.key_up ? player.spr_superjumpprep : spr_playerN_jetpackstart);
    player.hsp = player.vsp = 0;
  } else if (player.key_attack && !player.key_slap2) {
    player.state = states::pogo;
    player.show(spr_playerN_pogostart);
  }
}

// ---- Hopping -----------------------------------------------------------------------------------

static constexpr double fast_hop = 12;  // pixels a frame

static bool is_at_bottom_of_hop(const obj_player& player) {
  return player.shows(spr_playerN_pogobounce, spr_playerN_pogobouncemach);
}

// Without a key, the player drifts on the way he faces.
static void steer_on_pogo(obj_player& player) {
  player.move = player.key_left + player.key_right;
  const bool drifts_on = player.move == 0 && player.hsp != 0;
  const double way = drifts_on ? player.xscale : player.move;
  player.hsp = way * player.movespeed;
  constexpr double top_speed_of_steering = 6;
  const bool in_air = !player.scr_solid(player.x, player.y + 1);
  if (player.move != 0 && player.movespeed < top_speed_of_steering && in_air) player.movespeed += 0.5;
  const bool goes_on = player.move == player.xscale && !player.scr_solid(player.x + player.xscale, player.y);
  if (!goes_on) {
    player.movespeed = 0;
    player.pogospeed = 6;  // the next hop is a first one again
  }
  if (player.hsp != 0) player.xscale = sign(player.hsp);
  else if (player.move != 0) player.xscale = player.move;
}

static void land_on_pogo(obj_player& player) {
  player.pogospeedprev = false;  // the player has not pushed off yet
  player.movespeed = player.vsp = 0;
  player.show(player.pogochargeactive ? spr_playerN_pogobouncemach : spr_playerN_pogobounce);
  create_particle(player.x, player.y, Puff::landing);
}

static double speed_of_hop(const obj_player& player) {
  if (player.key_jump2) return -12;
  return player.key_down ? -3 : -6;
}

// Each hop in the same direction is faster than the one before.
static void push_off(obj_player& player) {
  player.pogospeedprev = true;
  player.vsp = speed_of_hop(player);
  if (player.move == player.xscale && player.movespeed < fast_hop) player.pogospeed += 4;
  player.movespeed = player.pogospeed;
}

// A taunt on the pogo stick is silent, and parries nothing.
static void taunt_on_pogo(obj_player& player) {
  player.store_move();
  player.state = states::backbreaker;
  pose_for_taunt(player, player.supercharged);
  make<obj_taunteffect>(player.x, player.y).playerid = player;
}

// The second hop in one direction charges the player up. The charge lasts longer with each fast hop.
static void gather_charge_on_pogo(obj_player& player) {
  if (player.pogospeed > fast_hop && !player.pogochargeactive) {
    player.pogochargeactive = player.flash = true;
    player.pogocharge = player.full_pogocharge;
  }
  if (player.movespeed > fast_hop) player.pogocharge = player.full_pogocharge;
}

// From the lowest point of a hop, the stick throws the player up again.
static void hop_on_pogo(obj_player& player) {
  constexpr int stick_is_pressed = 3;  // the picture
  const bool at_bottom = is_at_bottom_of_hop(player), has_pushed_off = player.pogospeedprev;
  if (at_bottom && player.picture() == stick_is_pressed && !has_pushed_off) push_off(player);
  if (player.at_last_frame() && (at_bottom || player.shows(spr_playerN_pogostart, spr_playerN_pogofallmach)))
    player.sprite = player.pogochargeactive ? spr_playerN_pogofallmach : spr_playerN_pogofall;
}

void obj_player::scr_player_pogo() {
  steer_on_pogo(*this);
  if (grounded && !key_slap2 && !is_at_bottom_of_hop(*this)) land_on_pogo(*this);
  hop_on_pogo(*this);
  gather_charge_on_pogo(*this);
  if (!key_attack) state = states::normal;
  frame_speed = 0.35;
  if (key_taunt2 && !is_at_bottom_of_hop(*this)) taunt_on_pogo(*this);
}

// ---- Spending the charge -----------------------------------------------------------------------

static void light_jetpack(obj_player& player) {
  player.state = states::mach3;
  player.sprite = spr_playerN_jetpackboost;
  make<obj_jumpdust>(player.x, player.y);
  player.movespeed = 15;
}

static void begin_super_jump(obj_player& player) {
  player.state = states::Sjump;
  sound_event_instance_set_parameter(player.superjumpsnd, "state", 2);  // the release; the chef's is 1
  make<obj_explosioneffect>(player.x, player.y);
  player.sprite = player.spr_superjump;
  player.vsp = -15;
}

void spend_charge(obj_player& player) {
  player.hsp = player.vsp = 0;
  player.pogochargeactive = false;
  const bool lights_jetpack = player.sprite == spr_playerN_jetpackstart;
  player.frame_speed = lights_jetpack ? 0.5 : 0.3;
  if (!player.at_last_frame()) return;
  if (lights_jetpack) light_jetpack(player);
  else begin_super_jump(player);
}
