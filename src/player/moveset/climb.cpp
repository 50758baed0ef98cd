// A run up a wall, which goes on at its upper end.

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/passages/hallways.h"
#include "player/moveset/prankster.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Up the wall -------------------------------------------------------------------------------

static Sprite pose_on_wall(const obj_player& player) {
  if (player.skateboarding) return spr_player_clownwallclimb;
  return player.vsp < -5 ? player.spr_machclimbwall : spr_player_clingwall;
}

static void run_up_wall(obj_player& player) {
  if (player.windingAnim < 200) ++player.windingAnim;  // not enough to make the player pant, as a long run does
  player.vsp = -player.wallspeed;
  if (!reached(player.wallspeed, 20)) player.wallspeed += 0.15;
  player.sprite = pose_on_wall(player);
  player.frame_speed = 0.6;
}

// ---- The ways off it ---------------------------------------------------------------------------

static void let_go_of_wall(obj_player& player) {
  player.state = states::normal;
  player.movespeed = 0;
  drift_back(player, 6);
}

// At the upper end of the wall, the run goes on as fast as it was.
static void climb_out(obj_player& player) {
  trace("climbwall out");
  make<obj_jumpdust>(player.x, player.y);
  player.vsp = 0;
  player.ledge_bump(32);
  player.movespeed = player.wallspeed = std::max(player.wallspeed, 6.0);
  player.state = player.skateboarding ? states::mach2 : state_of_run(player.wallspeed);
  if (player.state == states::mach3) player.sprite = player.spr_mach4;
}

static void jump_off_wall(obj_player& player) {
  player.state = states::mach2;
  sound_event_one_shot_3d("event:/sfx/pep/jump", player.x, player.y);
  player.input_buffer_jump = 0;
  player.key_jump = false;  // or the same press would light a jetpack, too
  player.movespeed = 10;
  player.railmovespeed = 0;
  player.show(player.skateboarding ? player.spr_clownjump : player.spr_walljumpstart);
  player.vsp = player.jump_speed;
  player.xscale = -player.xscale;
  player.jumpstop = false;
  player.walljumpbuffer = 4;
}

static bool is_at_wall(const obj_player& player) { return player.scr_solid(player.x + player.xscale, player.y); }

// In a shaft, the wall goes on in the next room: neither its end nor a ceiling stops the climb.
static bool shaft_leads_on(const obj_player& player, double pixels_above) {
  return player.verticalbuffer > 0 || player.touching<obj_verticalhallway>(player.x, player.y - pixels_above);
}

// Whether the player is on a slope, which leads him past the ceiling above it
static bool slope_leads_on(const obj_player& player) {
  const double ahead = player.x + sign(player.hsp), behind = player.x - sign(player.hsp);
  const bool slope_rises_ahead =
      player.touching<obj_slope>(ahead, player.y) && !player.scr_solid_slope(ahead, player.y);
  return slope_rises_ahead || player.touching<obj_slope>(behind, player.y);
}

static bool hits_head(const obj_player& player) {
  const double above = player.y - 1;
  const bool ceiling =
      player.touching<obj_solid>(player.x, above) && !player.touching<obj_destructibles>(player.x, above);
  return ceiling && is_at_wall(player) && !shaft_leads_on(player, 1) && !slope_leads_on(player);
}

static void bump_head(obj_player& player) {
  trace("climbwall hit head");
  if (player.skateboarding) {
    player.state = states::bump;
    player.frame = 0;
    player.hsp = -2.5 * player.xscale;
    player.vsp = -3;
    return;
  }
  player.state = states::Sjumpland;
  player.show(player.spr_superjumpland);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
}

// The climb can end in several ways in one frame, in this order. The last one decides the state.
static void end_climb(obj_player& player) {
  if (player.grabclimbbuffer > 0) --player.grabclimbbuffer;
  const bool holds_on = player.key_attack || player.skateboarding || player.grabclimbbuffer > 0;
  if (!holds_on) let_go_of_wall(player);

  const bool is_over_wall = !is_at_wall(player) && !shaft_leads_on(player, 0) && !shaft_leads_on(player, 12);
  if (is_over_wall) climb_out(player);
  constexpr int lately = 7;  // frames
  const bool pressed_jump_lately = player.input_buffer_jump > player.jump_press_lasts - lately;
  if (pressed_jump_lately) jump_off_wall(player);
  const bool runs_on = player.state == states::mach2;  // off the wall, or over its end
  if (!runs_on && hits_head(player)) bump_head(player);
  if (player.verticalbuffer > 0) --player.verticalbuffer;
}

// ---- The frame ---------------------------------------------------------------------------------

void obj_player::scr_player_climbwall() {
  if (is_prankster()) return slide_down_wall(*this);
  move = key_left + key_right;
  run_up_wall(*this);
  end_climb(*this);
  if (wait_out(steppybuffer, 10)) create_particle(x + 10 * xscale, y + feet_below, Puff::step);
}
