// Moves that keep a run going: up a wall, along a rail, off a ramp.

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/rails.h"
#include "level/objects/passages/hallways.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "player/moveset/prankster.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Up a wall ---------------------------------------------------------------------------------

static Sprite pose_on_wall(const obj_player& player) {
  if (player.skateboarding) return spr_player_clownwallclimb;
  // At a wallspeed of 6, vsp is -6 and the fast pose shows; at 5 or less, the player clings.
  return player.vsp < -5 ? player.spr_machclimbwall : spr_player_clingwall;
}

// Lets go of the wall, and drifts away from it as if a conveyor had carried the player.
static void drift_off_wall(obj_player& player) {
  player.state = states::normal;
  player.movespeed = 0;
  // A jump in the same frame takes this drift back: jump_off_wall sets railmovespeed to 0 again.
  player.railmovespeed = 6;
  player.raildir = -player.xscale;
}

// Counts steppybuffer down from 10 and puffs when it finds 0, so a steady climb gives one puff
// every 11 frames.
static void kick_up_dust(obj_player& player) {
  if (player.steppybuffer > 0) {
    --player.steppybuffer;
    return;
  }
  player.steppybuffer = 10;
  create_particle(player.x + 10 * player.xscale, player.y + feet_below, Puff::step);
}

static void climb_out(obj_player& player) {
  trace("climbwall out");
  make<obj_jumpdust>(player.x, player.y);
  player.vsp = 0;
  player.ledge_bump(32);
  // A slow climb still leaves the wall at 6. From 12 on the run is mach3, but a skateboarder gets
  // mach2 at any speed.
  player.movespeed = player.wallspeed = std::max(player.wallspeed, 6.0);
  player.state = reached(player.wallspeed, 12) && !player.skateboarding ? states::mach3 : states::mach2;
  if (player.state == states::mach3) player.sprite = player.spr_mach4;
}

static void jump_off_wall(obj_player& player) {
  player.state = states::mach2;
  sound_event_one_shot_3d("event:/sfx/pep/jump", player.x, player.y);
  player.input_buffer_jump = 0;
  player.key_jump = false;
  player.movespeed = 10;
  player.railmovespeed = 0;
  player.show(player.skateboarding ? player.spr_clownjump : player.spr_walljumpstart);
  player.vsp = player.jump_speed;
  player.xscale = -player.xscale;
  player.jumpstop = false;
  player.walljumpbuffer = 4;
}

// Whether a slope goes on up beside the player, so that he does not hit the ceiling above it
static bool slope_leads_on(const obj_player& player) {
  const double ahead = player.x + sign(player.hsp), behind = player.x - sign(player.hsp);
  return (player.touching<obj_slope>(ahead, player.y) && !player.scr_solid_slope(ahead, player.y)) ||
         player.touching<obj_slope>(behind, player.y);
}

static bool hits_head(const obj_player& player) {
  const double above = player.y - 1;
  const bool ceiling =
      player.touching<obj_solid>(player.x, above) && !player.touching<obj_destructibles>(player.x, above);
  const bool in_shaft = player.verticalbuffer > 0 || player.touching<obj_verticalhallway>(player.x, above);
  return ceiling && !in_shaft && player.scr_solid(player.x + player.xscale, player.y) && !slope_leads_on(player);
}

static void bump_head(obj_player& player) {
  trace("climbwall hit head");
  if (!player.skateboarding) {
    player.state = states::Sjumpland;
    player.show(player.spr_superjumpland);
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  } else {
    player.state = states::bump;
    player.frame = 0;
    player.hsp = -2.5 * player.xscale;
    player.vsp = -3;
  }
}

// The climb can end in several ways in one frame. Later ones replace the state that earlier ones have chosen.
void obj_player::scr_player_climbwall() {
  if (character == "N") return slide_down_wall(*this);
  if (windingAnim < 200) ++windingAnim;  // not enough to make the player pant, as a long run does
  move = key_left + key_right;
  // The speed is used before it grows, so a gain shows in the next frame. From 6, it takes about
  // 94 frames to reach 20.
  vsp = -wallspeed;
  if (!reached(wallspeed, 20)) wallspeed += 0.15;
  sprite = pose_on_wall(*this);
  // A climb out of a grab dash begins with 10 here. Without the dash key, the player then holds on
  // for nine frames and lets go in the tenth.
  if (grabclimbbuffer > 0) --grabclimbbuffer;
  if (!key_attack && !skateboarding && grabclimbbuffer == 0) drift_off_wall(*this);

  const bool wall_ends = !scr_solid(x + xscale, y);
  // A gap in the wall of a shaft must not end the climb, so a hallway here or 12 pixels up keeps
  // him going.
  const bool in_shaft =
      verticalbuffer > 0 || touching<obj_verticalhallway>() || touching<obj_verticalhallway>(x, y - 12);
  if (wall_ends && !in_shaft) climb_out(*this);
  const bool pressed_jump_lately = input_buffer_jump > 8;  // it counts down from 15: in the last 7 frames
  if (pressed_jump_lately) jump_off_wall(*this);
  // In mach2 he has just jumped off or gone over the end, and the ceiling no longer matters. A
  // player who has only let go can still bump his head, which replaces normal.
  if (state != states::mach2 && hits_head(*this)) bump_head(*this);
  // Counted down last, so that the shaft tests above and in hits_head see the same value within a
  // frame.
  if (verticalbuffer > 0) --verticalbuffer;
  frame_speed = 0.6;
  kick_up_dust(*this);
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

// The ways off are tried in order: the rail's end, a wall, a jump. A later one replaces the state,
// so a buffered jump wins even in the frame in which the rail ends.
void obj_player::scr_player_grind() {
  sprite = skateboarding ? spr_clown : spr_grind;
  frame_speed = 0.35;
  hsp = xscale * movespeed;
  // Lifts only a slow player: from 6 he gains 0.5 a frame and has 10 after eight frames, while a
  // faster one keeps his speed.
  if (movespeed < 10) movespeed = Approach(movespeed, 10, 0.5);

  const bool runs_on = reached(movespeed, 12) && !skateboarding;
  constexpr int reach = 18;  // pixels that a rail may be lower
  const bool on_slope = touching<obj_grindrailslope>(x, y + reach);
  if (!on_slope && !touching<obj_grindrail>(x, y + reach)) leave_rail(*this, runs_on);
  // Where the rail or the floor slopes, a solid right in front does not count as a wall, or he
  // would bump instead of riding on.
  const bool is_blocked = touching<obj_solid>(x + xscale, y) && !on_slope && !touching<obj_slope>(x, y + 1);
  if (is_blocked) hit_wall_on_rail(*this);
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
  // Touching ground is no landing until ramp_buffer has run out, or a player still on the ramp
  // would land at once. A buffer of 1 drops to 0 first, so a landing counts in that same frame.
  if (!grounded || ramp_buffer > 0) return;
  frame_speed = 0.5;
  // Only a landing in the ramp pose keeps the run going; after another pose, the player slams down
  // and stops in freefallland.
  if (sprite == spr_player_rampjump) {
    state = reached(movespeed, 12) ? states::mach3 : states::mach2;
    sprite = spr_rollgetup;
  } else {
    state = states::freefallland;
    show(spr_bodyslamland);
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  }
}
