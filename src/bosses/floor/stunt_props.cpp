/*
 * Moves the trolley and the balloon. The trolley rolls the way it faces until a wall breaks it; a
 * player who touches it is pinned to its position each frame and thrown off when it breaks. He
 * counts as a passenger only while `playerid` is set and his state is skateboardride.
 */
#include "bosses/floor/stunt_props.h"

#include "bosses/fight/defeat.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_skateboardnoise)
DEFINE_KIND(obj_noisecrushertrail)
DEFINE_KIND(obj_noisehotairempty)

// ---- The trolley -------------------------------------------------------------------------------

obj_skateboardnoise::obj_skateboardnoise() {
  sprite = spr_loose_board;
  frame_speed = 0.35;
}

void obj_skateboardnoise::step() {
  constexpr double speed = 18;  // pixels a frame
  hsp = speed * facing();
  // Tests a whole frame's move ahead, and returns so that the pinning below cannot zero the speeds
  // from throw_off().
  if (scr_solid(x + hsp, y)) return destroy(*this);
  scr_collide();
  snd.sound_while(true, x, y);
  // Another state has taken the player over: lets go without changing him.
  if (playerid && playerid->state != states::skateboardride) playerid = nullptr;
  if (!playerid) return;
  playerid->x = x;
  playerid->y = y;
  playerid->hsp = playerid->vsp = 0;
}

void obj_skateboardnoise::touch(obj_player& player) {
  if (playerid || player.state == states::actor || exists<obj_bossplayerdeath>()) return;
  playerid = player;
  player.state = states::skateboardride;
  player.sprite = player.spr_bump;
  player.hsp = player.vsp = 0;
}

static void throw_off(obj_player& passenger, int way) {
  passenger.state = states::bump;
  passenger.show(passenger.spr_bump);
  passenger.xscale = way;
  // Backwards and up while he still faces the wall: with `way` 1, hsp is -4.
  passenger.hsp = -4 * way;
  passenger.vsp = -5;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", passenger.x, passenger.y);
}

void obj_skateboardnoise::destroyed() {
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  for (Sprite piece : {spr_skateboarddebris1, spr_skateboarddebris2}) create_debris(x, y + 40, piece);
  // Checks the state again, since it may have changed after the last step.
  if (playerid && playerid->state == states::skateboardride) throw_off(*playerid, facing());
}

// ---- The balloon -------------------------------------------------------------------------------

obj_noisehotairempty::obj_noisehotairempty() {
  sprite = spr_empty_balloon;
  frame_speed = 0.35;
}
void obj_noisehotairempty::step() {
  constexpr double speed = 2, above_view = -100;  // pixels a frame, and y
  y -= speed;
  // From y = 300 this takes 201 frames, as -100 itself still passes.
  if (y < above_view) remove(*this);
}
