// Moves that keep a run going: up a wall, along a rail, off a ramp.

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/rails.h"
#include "level/objects/passages/hallways.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Up a wall ---------------------------------------------------------------------------------

static Sprite pose_on_wall(const obj_player& player) {
  if (player.skateboarding) return spr_player_clownwallclimb;
  return player.vsp < -5 ? player.spr_machclimbwall : spr_player_clingwall;
}

// Lets go of the wall, and drifts away from it as if a conveyor had carried the player.
static void drift_off_wall(obj_player& player) {
  player.state = states::normal;
  player.movespeed = 0;
  player.railmovespeed = 6;
  player.raildir = -player.xscale;
}

static void kick_up_dust(obj_player& player) {
  if (player.steppybuffer > 0) {
    --player.steppybuffer;
    return;
  }
  player.steppybuffer = 10;
  create_particle(player.x + 10 * player.xscale, player.y + feet_below, Puff::step);
}

void obj_player::scr_player_climbwall() {
  if (character == "N") return slide_down_wall();
  if (windingAnim < 200) ++windingAnim;  // not enough to make the player pant, as a long run does
  move = key_left + key_right;
  vsp = -wallspeed;
  if (!reached(wallspeed, 20)) wallspeed += 0.15;
  sprite = pose_on_wall(*this);
  if (grabclimbbuffer > 0) --grabclimbbuffer;
  if (!key_attack && !skateboarding && grabclimbbuffer == 0) drift_off_wall(*this);

  const bool wall_ends = !scr_solid(x + xscale, y);
  const bool in_shaft =
      verticalbuffer > 0 || touching<obj_verticalhallway>() || touching<obj_verticalhallway>(x, y - 12);
  if (wall_ends && !in_shaft) climb_out();
  const bool pressed_jump_lately = input_buffer_jump > 8;  // it counts down from 15: in the last 7 frames
  if (pressed_jump_lately) jump_off_wall();
  if (state != states::mach2 && hits_head()) bump_head();
  if (verticalbuffer > 0) --verticalbuffer;
  frame_speed = 0.6;
  kick_up_dust(*this);
}

void obj_player::jump_off_wall() {
  state = states::mach2;
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  input_buffer_jump = 0;
  key_jump = false;
  movespeed = 10;
  railmovespeed = 0;
  show(skateboarding ? spr_clownjump : spr_walljumpstart);
  vsp = jump_speed;
  xscale = -xscale;
  jumpstop = false;
  walljumpbuffer = 4;
}

void obj_player::bump_head() {
  trace("climbwall hit head");
  if (!skateboarding) {
    state = states::Sjumpland;
    show(spr_superjumpland);
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  } else {
    state = states::bump;
    frame = 0;
    hsp = -2.5 * xscale;
    vsp = -3;
  }
}

void obj_player::climb_out() {
  trace("climbwall out");
  make<obj_jumpdust>(x, y);
  vsp = 0;
  ledge_bump(32);
  movespeed = wallspeed = std::max(wallspeed, 6.0);
  state = reached(wallspeed, 12) && !skateboarding ? states::mach3 : states::mach2;
  if (state == states::mach3) sprite = spr_mach4;
}

// A ceiling ends the climb, unless it breaks, a shaft leads through it, or a slope leads on beside the player.
bool obj_player::hits_head() const {
  const bool ceiling = touching<obj_solid>(x, y - 1) && !touching<obj_destructibles>(x, y - 1);
  const bool in_shaft = verticalbuffer > 0 || touching<obj_verticalhallway>(x, y - 1);
  if (!ceiling || in_shaft || !scr_solid(x + xscale, y)) return false;
  const double ahead = x + sign(hsp), behind = x - sign(hsp);
  const bool slope_leads_on = touching<obj_slope>(ahead, y) && !scr_solid_slope(ahead, y);
  const bool slope_behind = touching<obj_slope>(behind, y);
  return !slope_leads_on && !slope_behind;
}

// ---- Along a rail ------------------------------------------------------------------------------

static void leave_rail(obj_player& player, bool runs_on) {
  player.state = runs_on ? states::mach3 : states::mach2;
  player.sprite = runs_on ? player.spr_mach4 : player.spr_mach2jump;
}

static void hit_wall_on_rail(obj_player& player) {
  player.state = states::bump;
  player.hsp = -5 * player.xscale;
  player.vsp = 1;
}

static void jump_off_rail(obj_player& player, bool runs_on) {
  player.input_buffer_jump = 0;
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  player.vsp = player.jump_speed;
  player.jumpstop = false;
  player.state = runs_on ? states::mach3 : states::mach2;
  player.sprite = runs_on ? player.spr_mach3jump : player.spr_mach2jump;
}

void obj_player::scr_player_grind() {
  sprite = skateboarding ? spr_clown : spr_grind;
  frame_speed = 0.35;
  hsp = xscale * movespeed;
  if (movespeed < 10) movespeed = Approach(movespeed, 10, 0.5);

  const bool runs_on = reached(movespeed, 12) && !skateboarding;
  constexpr int reach = 18;  // pixels that a rail may be lower
  const bool on_slope = touching<obj_grindrailslope>(x, y + reach);
  if (!on_slope && !touching<obj_grindrail>(x, y + reach)) leave_rail(*this, runs_on);
  if (touching<obj_solid>(x + xscale, y) && !on_slope && !touching<obj_slope>(x, y + 1)) hit_wall_on_rail(*this);
  if (input_buffer_jump > 0) jump_off_rail(*this, runs_on);
  if (!exists<obj_grindeffect>()) make<obj_grindeffect>(x, y).playerid = this;
}

// ---- Off a ramp --------------------------------------------------------------------------------

static bool flies_into_wall(const obj_player& player) {
  const double next = player.x + sign(player.hsp);
  return player.scr_solid(player.x + player.xscale, player.y) && !player.scr_slope() &&
         player.wall_at(next, player.y) && !player.touching<obj_destructibles>(next, player.y);
}

void obj_player::scr_player_trickjump() {
  hsp = movespeed * xscale;
  frame_speed = ended(spr_player_rampjump) ? 0 : 0.35;
  if (flies_into_wall(*this)) splat();
  if (ramp_buffer > 0) --ramp_buffer;
  if (!grounded || ramp_buffer > 0) return;
  frame_speed = 0.5;
  if (sprite == spr_player_rampjump) {
    state = reached(movespeed, 12) ? states::mach3 : states::mach2;
    sprite = spr_rollgetup;
  } else {
    state = states::freefallland;
    show(spr_bodyslamland);
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  }
}
