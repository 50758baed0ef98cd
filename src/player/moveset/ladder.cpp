// On ladders and stairs, and hanging from hooks. These objects catch the player when he presses up.

#include "frame/solids.h"
#include "frame/utilities.h"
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
  create_particle(player.x, player.y + feet_below, Puff::step);
  sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
}

static void climb(obj_player& player) {
  const bool is_on_ladder = !player.hooked;
  if (is_on_ladder && player.key_up) {
    player.sprite = player.spr_laddermove;
    player.vsp = -6;
    player.frame_speed = 0.35;
    if (wait_out(player.steppybuffer, 12)) step_on_rungs(player);
  } else if (is_on_ladder && player.key_down) {
    player.sprite = player.spr_ladderdown;
    player.vsp = 10;
    player.frame_speed = -0.35;
  } else {
    player.sprite = player.spr_Ladder;
    player.vsp = 0;
  }
}

static void jump_off_ladder(obj_player& player) {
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

  const bool is_past_end = !hooked && !touching<Climbable>();
  if (is_past_end && vsp < 0) step_off(*this);
  // A platform is no foot of a ladder: the player climbs down through it.
  const bool stands_at_foot = key_down && grounded && !touching<obj_platform>();
  if (stands_at_foot) rise_out_of_slope(*this);
  if (input_buffer_jump > 0) {
    jump_off_ladder(*this);
    state = stands_at_foot ? states::normal : states::jump;  // at the foot, he only lets go
  } else if (is_past_end) {
    state = states::normal;
    jumpAnim = false;
    frame = vsp = 0;
  } else if (stands_at_foot) {
    state = states::normal;
    frame = 0;
  }
}
