// The prankster's own moves. Instead of running, he hops on a pogo stick. Hopping on in one direction charges him up,
// and he spends the charge on a super jump or on a flight with his jetpack.

#include "player/moveset/prankster.h"

#include "frame/utilities.h"
#include "level/cycle/escape/pillar.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/launchers.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- In the air and at walls -------------------------------------------------------------------

void prankster_jumps_in_air(obj_player& player) {
  const bool has_just_left_wall = player.wallclingcooldown < 10;  // frames
  if (!player.key_jump || has_just_left_wall) return;
  if (player.touching<obj_solid>(player.x + player.xscale, player.y)) {
    player.state = states::hang;
    sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
    player.show(spr_playerN_wallclingstart);
    player.xscale = -player.xscale;
    player.vsp = 0;
    player.doublejump = false;
  } else if (!player.doublejump && !player.shows(player.spr_freefall, player.spr_facestomp)) {
    player.show(spr_playerN_doublejump);
    player.jumpstop = false;
    player.vsp = -9;
    player.doublejump = true;
    player.puff(Puff::jumpcloud);
  }
}

void spin_off(obj_player& player) {
  player.state = states::jump;
  player.jumpstop = false;
  player.vsp = -15;
  player.show(spr_playerN_noisebombspinjump);
}

void obj_player::scr_player_hang() {
  hsp = vsp = 0;
  wallclingcooldown = 0;
  if (ended(spr_playerN_wallclingstart)) sprite = spr_playerN_wallcling;
  if (at_last_frame()) {
    spin_off(*this);
    make<obj_jumpdust>(x, y).scale_x = xscale;
  }
  frame_speed = 0.35;
}

// A prankster who has run into a wall slides down it for as long as he holds jump.
void slide_down_wall(obj_player& player) {
  player.hsp = 0;
  player.wallclingcooldown = 0;
  if (player.ended(spr_playerN_wallclingstart)) player.sprite = spr_playerN_wallcling;
  player.vsp = player.sprite == spr_playerN_wallcling ? 2 : 0;
  if (player.at_last_frame() || !player.key_jump2 || player.key_jump) {
    player.state = states::jump;
    player.vsp = -15;
    player.show(spr_playerN_jump);
  }
  player.frame_speed = 0.35;
}

// ---- On the pogo stick -------------------------------------------------------------------------

void mount_pogo(obj_player& player) {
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

static bool is_at_bottom_of_hop(const obj_player& player) {
  return player.shows(spr_playerN_pogobounce, spr_playerN_pogobouncemach);
}

static constexpr double first_pogospeed = 6, pogospeed_of_charge = 12;

static void steer_on_pogo(obj_player& player) {
  player.move = player.key_left + player.key_right;
  const bool rolls_on = player.move == 0 && player.hsp != 0;  // without a key, the way he faces
  player.hsp = (rolls_on ? player.xscale : player.move) * player.movespeed;
  const bool in_air = !player.scr_solid(player.x, player.y + 1);
  if (player.move != 0 && player.movespeed < 6 && in_air) player.movespeed += 0.5;
  const bool hops_on =
      player.move != 0 && player.move == player.xscale && !player.scr_solid(player.x + player.xscale, player.y);
  if (!hops_on) {
    player.movespeed = 0;
    player.pogospeed = first_pogospeed;
  }
  if (player.hsp != 0) player.xscale = sign(player.hsp);
  else if (player.move != 0) player.xscale = player.move;
  if (player.move != player.xscale) player.pogospeed = first_pogospeed;
}

static void land_on_pogo(obj_player& player) {
  player.pogospeedprev = false;  // true once the player has pushed off again
  player.movespeed = player.vsp = 0;
  player.show(player.pogochargeactive ? spr_playerN_pogobouncemach : spr_playerN_pogobounce);
  create_particle(player.x, player.y, Puff::landing);
}

static double speed_of_hop(const obj_player& player) {
  if (player.key_jump2) return -12;
  return player.key_down ? -3 : -6;
}

// Each hop in the same direction is 4 faster than the last one.
static void push_off(obj_player& player) {
  player.pogospeedprev = true;
  player.vsp = speed_of_hop(player);
  if (player.move == player.xscale && player.movespeed < 12) player.pogospeed += 4;
  if (player.move == -player.xscale && player.movespeed > 0) player.pogospeed = first_pogospeed;
  player.movespeed = player.pogospeed;
}

// A taunt on the pogo stick is silent, and parries nothing.
static void taunt_on_pogo(obj_player& player) {
  player.store_move();
  player.state = states::backbreaker;
  pose_for_taunt(player, player.supercharged);
  make<obj_taunteffect>(player.x, player.y).playerid = player;
}

// The second hop in one direction charges him up. The charge lasts longer with each fast hop.
static void gather_charge_on_pogo(obj_player& player) {
  if (player.pogospeed > pogospeed_of_charge && !player.pogochargeactive) {
    player.pogochargeactive = player.flash = true;
    player.pogocharge = player.full_pogocharge;
  }
  if (player.movespeed > pogospeed_of_charge) player.pogocharge = player.full_pogocharge;
}

// From the lowest point of a hop, the stick throws him up again.
static void hop_on_pogo(obj_player& player) {
  constexpr int stick_is_pressed = 3;  // the picture
  const bool at_bottom = is_at_bottom_of_hop(player);
  if (at_bottom && player.picture() == stick_is_pressed && !player.pogospeedprev) push_off(player);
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

static void light_jetpack(obj_player& player) {
  player.state = states::mach3;
  player.sprite = spr_playerN_jetpackboost;
  make<obj_jumpdust>(player.x, player.y);
  player.movespeed = 15;
}

static void begin_super_jump(obj_player& player) {
  player.state = states::Sjump;
  sound_event_instance_set_parameter(player.superjumpsnd, "state", 2);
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

// ---- On the jetpack ----------------------------------------------------------------------------

static void change_to_pogo(obj_player& player) {
  player.state = states::pogo;
  player.show(spr_playerN_pogostart);
  player.pogospeed = player.movespeed;
}

static void show_speed_of_flight(obj_player& player) {
  if (player.ended(player.spr_rollgetup)) player.sprite = spr_playerN_jetpackboost;  // after a slip out of a grab dash
  if (std::abs(player.hsp) > 20 && player.sprite != player.spr_crazyrun) {
    player.flash = true;
    player.sprite = player.spr_crazyrun;
  } else if (sunk_to(player.movespeed, 20) && player.sprite == player.spr_crazyrun) {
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
  const bool gives_way = player.touching<obj_mach3solid>(beside, y) || player.touching<obj_metalblock>(beside, y) ||
                         player.touching<obj_destructibles>(beside, y) || player.touching<obj_hungrypillar>(beside, y);
  const bool only_slope = player.touching<obj_slope>(beside, y) && !player.touching<obj_solid>(beside, y);
  return player.scr_solid(beside, y) && !gives_way && !only_slope;
}

// A flight at constant speed. Only a wall, a slide, a jump or the pogo stick ends it; if several do at once, the last
// one below decides.
void fly(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.move = player.key_left + player.key_right;
  if (player.key_down) player.vsp = 3;
  else player.vsp = player.key_up ? -3 : 0;
  if (std::abs(player.hsp) < 24 && player.move == player.xscale && player.grounded && !player.crazyruneffectid) {
    auto& effect = make<obj_crazyruneffect>(player.x, player.y);
    effect.playerid = player;
    player.crazyruneffectid = effect;
    if (player.sprite == player.spr_crazyrun) player.leave_flames(220 + chance.whole(1, 180));
  }

  if (player.key_attack2) change_to_pogo(player);
  show_speed_of_flight(player);
  if (player.key_jump2) {
    spin_off(player);
    player.puff(Puff::dash);
  }
  if (player.key_down && player.grounded && !player.touching<obj_dashpad>()) slide_on_jetpack(player);
  if (meets_wall_on_jetpack(player)) player.crash(2.5, 3);
}

void obj_player::scr_player_machroll() {
  if (character != "N") {  // the character has changed during the slide: roll on as the chef
    state = states::tumble;
    sprite = spr_machroll;
    return scr_player_tumble();
  }
  hsp = xscale * movespeed + ride_conveyor();
  move = key_left + key_right;
  const double beside = x + sign(hsp);
  if (scr_solid(x + xscale, y) && !touching<obj_slope>(beside, y) && !touching<obj_destructibles>(beside, y))
    fall_back(2.5, 3);
  if ((!key_down || !grounded) && has_room_to_run()) {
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
