// On ladders and stairs, and hanging from hooks. These objects catch the player when he presses up.

#include "frame/solids.h"
#include "level/objects/movers/hooks.h"
#include "level/objects/movers/ladders.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// Sets the player down on the floor at the ladder's upper end. If there is none within a cell, he stays where he is.
static void step_off(obj_player& player) {
  const double top = player.y;
  for (; player.y < top + cell; ++player.y)
    if (player.scr_solid(player.x, player.y + 1)) return;
  player.y = top;
}

static void step_on_rungs(obj_player& player) {
  if (!wait_out(player.steppybuffer, 12)) return;
  create_particle(player.x, player.y + feet_below, Puff::step);
  sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
}

static void climb(obj_player& player) {
  const bool is_on_ladder = !player.hooked;
  if (is_on_ladder && player.key_up) {
    player.sprite = player.spr_laddermove;
    player.vsp = -6;
    player.frame_speed = 0.35;
    step_on_rungs(player);
  } else if (is_on_ladder && player.key_down) {
    player.sprite = player.spr_ladderdown;
    player.vsp = 10;
    player.frame_speed = -0.35;
  } else {
    player.sprite = player.spr_Ladder;
    player.vsp = 0;
  }
}

static void climb_past_end(obj_player& player) {
  player.state = states::normal;
  player.jumpAnim = false;
  player.frame = 0;
  if (player.vsp < 0) step_off(player);
  player.vsp = 0;
}

static void jump_off_ladder(obj_player& player) {
  player.state = states::jump;
  player.input_buffer_jump = 0;
  player.ladderbuffer = player.touching<obj_hookup>() ? 30 : 20;  // a hook takes longer to catch the player again
  player.jumpAnim = true;
  constexpr double dropping = 5, leaping = -9;
  player.vsp = player.key_down ? dropping : leaping;
  player.show(player.spr_jump);
}

void obj_player::scr_player_ladder() {
  jumpstop = landAnim = false;
  movespeed = hsp = 0;
  climb(*this);

  // If the player leaves the ladder in several ways at once, the last one decides the state. A platform is no foot of a
  // ladder: he climbs down through it.
  if (!hooked && !touching<Climbable>()) climb_past_end(*this);
  if (input_buffer_jump > 0) jump_off_ladder(*this);
  const bool stands_at_foot = key_down && grounded && !touching<obj_platform>();
  if (stands_at_foot) {
    state = states::normal;
    frame = 0;
  }
}
