/*
 * Lifts a player in a bubble from the station until he jumps out. The station's touch sets the
 * state antigrav and makes the bubble, then scr_player_antigrav steers him and bounces him off
 * walls and ceilings. The bubble does not move him: at the end of each step it copies his place,
 * and it destroys itself once he no longer wears that state. Whatever takes him out of antigrav
 * therefore ends the bubble too.
 */
#include "transformations/bubble.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/finds/secret_portals.h"
#include "player/core/obstacles.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rides/rocket.h"

DEFINE_KIND(obj_antigrav)
DEFINE_KIND(obj_antigravbubble)
DEFINE_KIND(obj_antigravbubbleeffect)

// ---- The station --------------------------------------------------------------------------------

obj_antigrav::obj_antigrav() {
  sprite = spr_antigrav;
  mask = spr_presentbox_shut;
  frame_speed = 0.35;
  depth = -5;
}

void obj_antigrav::room_start() {
  // Laps count from 0 here, so 2 means the third.
  const bool from_third_lap = global.laps >= 2;
  if (DisableGravBubbleLap && from_third_lap && global.has_extended_laps()) sprite = spr_antigravdeactivate;
}

void obj_antigrav::step() {
  if (sprite == spr_antigrav_activate && at_last_frame()) sprite = spr_antigrav;
  if (cooldown > 0) --cooldown;
}

static void wrap_in_bubble(obj_player& player) {
  if (player.is(traits::on_rocket)) drop_spent(player, spr_rocketdead);
  player.state = states::antigrav;
  player.movespeed = player.hsp;
  player.vsp = 0;
  sound_event_one_shot("event:/sfx/antigrav/start");
  sound_event_one_shot_3d("event:/sfx/misc/bubblestation", player.x, player.y);
  make_companion<obj_antigravbubble>(player);
}

void obj_antigrav::touch(obj_player& player) {
  // The sprite itself is the switch. step() replaces only the activate picture, so a station that
  // room_start has switched off stays off.
  const bool is_switched_off = sprite == spr_antigravdeactivate;
  if (is_switched_off || cooldown > 0) return;
  if (player.beyond_reach() || player.in(states::antigrav, states::backbreaker)) return;
  create_transformation_tip(lang_get_value("antigravtip"), "antigrav");
  wrap_in_bubble(player);
  cooldown = 50;
  show(spr_antigrav_activate);
}

// ---- In the bubble ------------------------------------------------------------------------------

static void leave_bubble(obj_player& player) {
  // Uses up the press that burst the bubble, so that it cannot count again as a jump.
  player.input_buffer_jump = 0;
  if (player.isvavevar && player.hsp != 0) player.xscale = sign(player.hsp);  // the rider turns the way he flies
  player.state = states::jump;
  player.movespeed = std::abs(player.hsp);
  player.sprite = player.spr_machfreefall;
  sound_event_one_shot_3d("event:/sfx/antigrav/end", player.x, player.y);
}

static void bump(const obj_player& player, int small_bubbles) {
  GamepadSetVibration(0, 0.6, 0.6, 0.2);
  sound_event_one_shot_3d("event:/sfx/antigrav/bump", player.x, player.y);
  for (int i = 0; i < small_bubbles; ++i) scatter_debris(player.x, player.y, spr_antigravbubbleeffect);
}

static void bounce_off_ceiling(obj_player& player) {
  bump(player, 1);
  // Sends him down first. The gain of 0.5 a frame in scr_player_antigrav would, taken alone, need
  // 16 frames to bring 8 back to 0 before he rises again.
  player.vsp = 8;
  for (auto& bubble : all<obj_antigravbubble>()) bubble.show(spr_antigrav_bubblesquish);
}

void obj_player::scr_player_antigrav() {
  constexpr double top_speed = 8, fastest_rise = 14, gain = 0.5;
  sprite = spr_currentplayer;  // floats as in a current
  move = key_left + key_right;
  movespeed = hsp = Approach(hsp, top_speed * move, gain);  // negative to the left
  if (vsp > -fastest_rise) vsp -= gain;
  if (input_buffer_jump > 0) return leave_bubble(*this);
  if (scr_solid(x, y - 1)) bounce_off_ceiling(*this);
  if (meets_wall(*this, hsp, {Gives::breakable, Gives::rat, Gives::tumbling_rat})) {
    bump(*this, 3);
    movespeed = hsp = -0.8 * hsp;  // a bounce loses a fifth of the speed
  }
  if (tick_every(steppybuffer, 8)) {
    const Point at = somewhere_below(*this);
    make<obj_antigravbubbleeffect>(at.x, at.y);
  }
  // The picture follows the speed up or down: at a rise of 7.5 it runs at 0.5, and it nearly stops
  // where he turns.
  frame_speed = std::abs(vsp) / 15;
}

// ---- The bubble, and those that it leaves behind ------------------------------------------------

obj_antigravbubble::obj_antigravbubble() {
  sprite = spr_antigrav_bubble;
  frame_speed = 0.35;
  alpha = 0.5;
  depth = -11;
  // Lets the bubble go with the player into the next room, where room_start puts it on him at
  // once.
  persistent = true;
}

void obj_antigravbubble::end_step() {
  // Comes before the copying below, since `playerid` may be empty.
  if (!playerid || !wears(*playerid, states::antigrav)) return destroy(*this);
  x = playerid->x;
  y = playerid->y;
  mask = playerid->mask;
  // Grows from 0 in nine calls: 0.96 after the eighth, then held at 1.
  draw_scale_x = draw_scale_y = xs = Approach(xs, 1, 0.12);
  visible = playerid->visible && !on_secret_portal(*this);
  if (sprite == spr_antigrav_bubblesquish && at_last_frame()) sprite = spr_antigrav_bubble;
}

void obj_antigravbubble::destroyed() { create_particle(x, y, Puff::bubblepop); }

void obj_antigravbubbleeffect::create() {
  sprite = spr_antigravbubbleeffect;
  alpha = 0.75;
  disx = chance_of_looks.real(10, 20);
  time_x = chance_of_looks.real(2, 3);
  offset_x = chance_of_looks.real(5, 10);
}

void obj_antigravbubbleeffect::step() {
  // Reckoned from `start_x` and not from the last `x`, so the swaying never drifts away from where
  // the bubble began.
  x = Wave(start_x - disx, start_x + disx, time_x, offset_x);
  y += 5;
  // From 0.75 it fades out in about 15 steps, some 75 pixels further down.
  alpha -= 0.05;
  if (alpha < tolerance) remove(*this);
}
