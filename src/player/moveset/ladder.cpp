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

void obj_player::scr_player_ladder() {
  jumpstop = landAnim = false;
  movespeed = hsp = 0;
  if (key_up && !hooked) {
    sprite = spr_laddermove;
    vsp = -6;
    frame_speed = 0.35;
    if (steppybuffer > 0) {
      --steppybuffer;
    } else {
      steppybuffer = 12;
      create_particle(x, y + feet_below, Puff::step);
      sound_event_one_shot_3d("event:/sfx/pep/step", x, y);
    }
  } else if (key_down && !hooked) {
    sprite = spr_ladderdown;
    vsp = 10;
    frame_speed = -0.35;
  } else {
    sprite = spr_Ladder;
    vsp = 0;
  }

  if (!hooked && !touching<Climbable>()) {
    state = states::normal;
    jumpAnim = false;
    frame = 0;
    if (vsp < 0) step_off(*this);
    vsp = 0;
  }
  if (input_buffer_jump > 0) {
    state = states::jump;
    input_buffer_jump = 0;
    ladderbuffer = touching<obj_hookup>() ? 30 : 20;
    jumpAnim = true;
    vsp = key_down ? 5 : -9;
    show(spr_jump);
  }
  if (key_down && grounded && !touching<obj_platform>()) {
    state = states::normal;
    frame = 0;
  }
}
