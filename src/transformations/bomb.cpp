// The player carries a goblin's bomb over his head.

#include "level/objects/blows/bombs.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// Speeds the player up to a run of 7.5 to 8 pixels a frame. He begins anew after each turn.
static void run_with_bomb(obj_player& player) {
  if (player.hsp != 0) player.xscale = sign(player.hsp);
  const bool has_turned = player.dir != player.xscale;  // `dir` is the facing of the last frame
  player.dir = player.xscale;
  constexpr double top_speed = 8, gain = 0.5;
  if (has_turned || player.move == 0) player.movespeed = 0;
  if (player.move != 0) player.movespeed += reached(player.movespeed, top_speed) ? -gain : gain;
}

static void throw_bomb(obj_player& player, obj_pizzagoblinbomb& bomb) {
  player.input_buffer_slap = 0;
  if (player.key_up) {
    player.show(player.spr_uppercutfinishingblow);
    constexpr int arms_are_up = 3;  // the picture: the bomb is over his head already
    player.frame = arms_are_up;
    sound_event_one_shot_3d("event:/sfx/enemies/killingblow", player.x, player.y);
    bomb.let_go(/*ahead=*/0, /*down=*/-20);
  } else {
    player.show(spr_player_throw);
    sound_event_one_shot_3d("event:/sfx/enemies/projectile", player.x, player.y);
    bomb.let_go(/*ahead=*/9, /*down=*/-11);
  }
}

static void show_hauling(obj_player& player) {
  const bool was_in_air = player.shows(player.spr_haulingjump, player.spr_haulingfall);
  if (player.stands()) {
    if (was_in_air) {
      sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
      create_particle(player.x, player.y, Puff::landing);
    }
    player.sprite = player.hsp != 0 ? player.spr_haulingwalk : player.spr_haulingidle;
  } else if (player.sprite != player.spr_haulingjump || player.at_last_frame()) {
    player.sprite = player.spr_haulingfall;
  }
}

void obj_player::scr_player_bombgrab() {
  const bool throws = shows(spr_uppercutfinishingblow, spr_player_throw);
  move = key_left + key_right;
  hsp = throws ? 0 : move * movespeed;
  run_with_bomb(*this);
  if (grounded) jumpstop = false;
  cut_jump(2);
  frame_speed = 0.35;
  if (ended(spr_haulingstart)) sprite = spr_haulingidle;

  const bool is_over = !bombgrabID || (throws && at_last_frame());
  if (is_over) {
    state = states::normal;
    return;
  }
  if (throws || sprite == spr_haulingstart) return;

  show_hauling(*this);
  if (input_buffer_jump > 0 && can_jump) {
    leap(spr_haulingjump);
    make<obj_highjumpcloud2>(x, y);
  }
  if (input_buffer_slap > 0) {
    throw_bomb(*this, *bombgrabID);
  } else if (key_down && grounded) {
    state = states::normal;
    bombgrabID->let_go(/*ahead=*/0, /*down=*/0);
  }
}
