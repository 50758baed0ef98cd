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

static constexpr double up_speed = -6, down_speed = 10, letting_go = 5, jumping_off = -9;  // `vsp`

static void climb(obj_player& player) {
  if (player.key_up && !player.hooked) {
    player.sprite = player.spr_laddermove;
    player.vsp = up_speed;
    player.frame_speed = 0.35;
    step_on_rungs(player);
  } else if (player.key_down && !player.hooked) {
    player.sprite = player.spr_ladderdown;
    player.vsp = down_speed;
    player.frame_speed = -0.35;
  } else {
    player.sprite = player.spr_Ladder;
    player.vsp = 0;
  }
}

void obj_player::scr_player_ladder() {
  jumpstop = landAnim = false;
  movespeed = hsp = 0;
  climb(*this);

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
    ladderbuffer = touching<obj_hookup>() ? 30 : 20;  // a hook takes longer to catch the player again
    jumpAnim = true;
    vsp = key_down ? letting_go : jumping_off;
    show(spr_jump);
  }
  if (key_down && grounded && !touching<obj_platform>()) {
    state = states::normal;
    frame = 0;
  }
}
