// On ladders and stairs, and hanging from hooks. They catch him by themselves when he presses up.

#include "frame/solids.h"
#include "level/objects/movers/hooks.h"
#include "level/objects/movers/ladders.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// Down to the floor at the ladder's upper end. False: there is none.
static bool step_off(obj_player& player) {
  const double top = player.y;
  for (; player.y < top + cell; ++player.y)
    if (player.scr_solid(player.x, player.y + 1)) return true;
  player.y = top;
  return false;
}

// He climbs no higher where he could not stand.
bool obj_player::at_ladders_end() {
  const double from = y;
  if (touching<Climbable>(x, from - 6)) return false;
  y -= 6;
  const bool floor = step_off(*this);
  y = from;
  return !floor;
}

// Whoever already looks over the floor above, and turns to it, is taken up.
static bool walks_off(obj_player& player) {
  if (player.hooked || player.key_left + player.key_right == 0) return false;
  const double from = player.y;
  while (player.y > from - 2 * cell && player.touching<Climbable>()) player.y -= 6;
  const bool floor = !player.touching<Climbable>() && step_off(player);
  player.y = from;
  return floor;
}

void obj_player::scr_player_ladder() {
  jumpstop = landAnim = false;
  movespeed = hsp = 0;
  mach2 = 0;
  if (key_up && !hooked && !at_ladders_end()) {
    sprite = spr_laddermove;
    vsp = -6;
    frame_speed = 0.35;
    if (steppybuffer > 0) {
      --steppybuffer;
    } else {
      steppybuffer = 12;
      create_particle(x, y + 43, Puff::step);
      sound_event_one_shot_3d("event:/sfx/pep/step", x, y);
    }
  } else if (key_down && !hooked) {
    sprite = spr_ladderdown;
    vsp = 10;
    frame_speed = -0.35;
  } else {
    sprite = spr_Ladder;
    vsp = walks_off(*this) ? -6 : 0;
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
