// The animal suit that the player wears after a jump scare. It falls apart after three seconds, and costs points until
// then.

#include "global.h"
#include "input/devices.h"
#include "player/core/hurt.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"
#include "transformations/form.h"

static void lose_points_to_suit(const obj_player& player) {
  if (global.collect <= 0) return;
  global.collect = std::max(global.collect - 10, 0);
  GamepadSetVibration(0, 0.4, 0.4, 0.65);
  sound_event_one_shot_3d("event:/sfx/pep/hurt", player.x, player.y);
  make<obj_negativenumber>().number = "-10";
  for (int i = 0; i < 10; ++i) {
    const Sprite topping =  // not `some_topping`: recorded runs depend on this draw from `chance`
        chance.one_of({spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4, spr_collecticon5});
    create_debris(player.x, player.y, topping, true);
  }
}

void obj_player::scr_player_animatronic() {
  sprite = spr_pepanimatronic;
  frame_speed = 0.35;
  move = key_left + key_right;
  hsp = move * movespeed;  // in the first frame of a walk still 0
  movespeed = move != 0 ? 4 : 0;
  if (move != 0) xscale = move;
  cut_jump(10);
  if (can_jump && input_buffer_jump > 0) {
    input_buffer_jump = 0;
    vsp = jump_speed;
    jumpstop = false;
  }
  --animatronic_buffer;
  if (animatronic_buffer < 0) {
    sound_event_one_shot_3d("event:/sfx/misc/detransfo", x, y);
    throw_off_costume(*this);
    state = states::normal;
  }
  constexpr int frames_a_loss = 31;
  if (tick_every(animatronic_collect_buffer, frames_a_loss)) lose_points_to_suit(*this);
  if (move != 0 && grounded) step_every(*this, 12);
}
