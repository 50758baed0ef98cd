// The prankster's own moves. Instead of running, he hops on a pogo stick. Hopping on in one direction charges him up,
// and he spends the charge on a super jump or on a flight with his jetpack.

#include "frame/utilities.h"
#include "level/cycle/escape/pillar.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/launchers.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- In the air and at walls -------------------------------------------------------------------

// On a press of jump in the air, the prankster clings to a wall, or jumps once more.
void obj_player::jump_in_air() {
  const bool has_just_left_wall = wallclingcooldown < 10;  // frames
  if (!key_jump || has_just_left_wall) return;
  if (touching<obj_solid>(x + xscale, y)) {
    state = states::hang;
    sound_event_one_shot_3d("event:/sfx/pep/step", x, y);
    show(spr_playerN_wallclingstart);
    xscale = -xscale;
    vsp = 0;
    doublejump = false;
  } else if (!doublejump && !shows(spr_freefall, spr_facestomp)) {
    show(spr_playerN_doublejump);
    jumpstop = false;
    vsp = -9;
    doublejump = true;
    puff(Puff::jumpcloud);
  }
}

void obj_player::spin_off() {
  state = states::jump;
  jumpstop = false;
  vsp = -15;
  show(spr_playerN_noisebombspinjump);
}

void obj_player::scr_player_hang() {
  hsp = vsp = 0;
  wallclingcooldown = 0;
  if (ended(spr_playerN_wallclingstart)) sprite = spr_playerN_wallcling;
  if (at_last_frame()) {
    spin_off();
    make<obj_jumpdust>(x, y).scale_x = xscale;
  }
  frame_speed = 0.35;
}

// A prankster who has run into a wall slides down it for as long as he holds jump.
void obj_player::slide_down_wall() {
  hsp = 0;
  wallclingcooldown = 0;
  if (ended(spr_playerN_wallclingstart)) sprite = spr_playerN_wallcling;
  vsp = sprite == spr_playerN_wallcling ? 2 : 0;
  if (at_last_frame() || !key_jump2 || key_jump) {
    state = states::jump;
    vsp = -15;
    show(spr_playerN_jump);
  }
  frame_speed = 0.35;
}

// ---- On the pogo stick -------------------------------------------------------------------------

// Mounts the pogo stick, on the ground or in the air. While the charge lasts, the same key spends it instead.
void obj_player::mount_pogo() {
  if (pogochargeactive) {
    if (!key_attack2) return;
    state = states::Sjumpprep;
    show(key_up ? spr_superjumpprep : spr_playerN_jetpackstart);
    hsp = vsp = 0;
  } else if (key_attack && !key_slap2) {
    state = states::pogo;
    show(spr_playerN_pogostart);
  }
}

static bool is_at_bottom_of_hop(const obj_player& player) {
  return player.shows(spr_playerN_pogobounce, spr_playerN_pogobouncemach);
}

static constexpr double first_pogospeed = 6, pogospeed_of_charge = 12;

void obj_player::steer_on_pogo() {
  move = key_left + key_right;
  hsp = (move == 0 && hsp != 0 ? xscale : move) * movespeed;
  const bool in_air = !scr_solid(x, y + 1);
  if (move != 0 && movespeed < 6 && in_air) movespeed += 0.5;
  const bool hops_on = move != 0 && move == xscale && !scr_solid(x + xscale, y);
  if (!hops_on) {
    movespeed = 0;
    pogospeed = first_pogospeed;
  }
  if (hsp != 0) xscale = sign(hsp);
  else if (move != 0) xscale = move;
  if (move != xscale) pogospeed = first_pogospeed;
}

static void land_on_pogo(obj_player& player) {
  player.pogospeedprev = false;  // true once the player has pushed off again
  player.movespeed = player.vsp = 0;
  player.show(player.pogochargeactive ? spr_playerN_pogobouncemach : spr_playerN_pogobounce);
  create_particle(player.x, player.y, Puff::landing);
}

// Each hop in the same direction is 4 faster than the last one.
void obj_player::push_off() {
  pogospeedprev = true;
  if (key_jump2) vsp = -12;
  else vsp = key_down ? -3 : -6;
  if (move == xscale && movespeed < 12) pogospeed += 4;
  if (move == -xscale && movespeed > 0) pogospeed = first_pogospeed;
  movespeed = pogospeed;
}

void obj_player::scr_player_pogo() {
  steer_on_pogo();
  if (grounded && !key_slap2 && !is_at_bottom_of_hop(*this)) land_on_pogo(*this);
  if (is_at_bottom_of_hop(*this) && picture() == 3 && !pogospeedprev) push_off();
  if (at_last_frame() && (is_at_bottom_of_hop(*this) || shows(spr_playerN_pogostart, spr_playerN_pogofallmach)))
    sprite = pogochargeactive ? spr_playerN_pogofallmach : spr_playerN_pogofall;

  if (pogospeed > pogospeed_of_charge && !pogochargeactive) {
    pogochargeactive = flash = true;
    pogocharge = full_pogocharge;
  }
  if (movespeed > pogospeed_of_charge) pogocharge = full_pogocharge;
  if (!key_attack) state = states::normal;
  frame_speed = 0.35;
  if (key_taunt2 && !is_at_bottom_of_hop(*this)) taunt_on_pogo();
}

// A taunt on the pogo stick is silent, and parries nothing.
void obj_player::taunt_on_pogo() {
  store_move();
  state = states::backbreaker;
  if (supercharged) {
    show(chance.one_of({spr_supertaunt1, spr_supertaunt2, spr_supertaunt3, spr_supertaunt4}));
  } else {
    sprite = spr_taunt;
    frame = chance.real(0, 11);
  }
  make<obj_taunteffect>(x, y).playerid = this;
}

void obj_player::spend_charge() {
  hsp = vsp = 0;
  pogochargeactive = false;
  pogocharge = 50;
  const bool lights_jetpack = sprite == spr_playerN_jetpackstart;
  frame_speed = lights_jetpack ? 0.5 : 0.3;
  if (!at_last_frame()) return;
  if (lights_jetpack) {
    state = states::mach3;
    sprite = spr_playerN_jetpackboost;
    make<obj_jumpdust>(x, y);
    movespeed = 15;
  } else {
    state = states::Sjump;
    sound_event_instance_set_parameter(superjumpsnd, "state", 2);
    make<obj_explosioneffect>(x, y);
    sprite = spr_superjump;
    vsp = -15;
  }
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
void obj_player::fly() {
  hsp = xscale * movespeed;
  move = key_left + key_right;
  if (key_down) vsp = 3;
  else vsp = key_up ? -3 : 0;
  if (std::abs(hsp) < 24 && move == xscale && grounded && !crazyruneffectid) {
    auto& effect = make<obj_crazyruneffect>(x, y);
    effect.playerid = this;
    crazyruneffectid = effect;
    if (sprite == spr_crazyrun) leave_flames(220 + chance.whole(1, 180));
  }

  if (key_attack2) change_to_pogo(*this);
  show_speed_of_flight(*this);
  if (key_jump2) {
    spin_off();
    puff(Puff::dash);
  }
  if (key_down && grounded && !touching<obj_dashpad>()) slide_on_jetpack(*this);
  if (meets_wall_on_jetpack(*this)) crash(2.5, 3);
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
