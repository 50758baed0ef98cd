/*
 * Takes a player through a golf stroke: he stands still and aims with the direction keys, then
 * swings when the slap button is buffered. The ball is not moved by the swing here;
 * `club_meets_ball` only reports the picture in which the hit falls.
 */
#include "level/objects/toys/golf_swing.h"

#include "global.h"
#include "level/objects/toys/golf.h"
#include "player/core/player.h"
#include "sprites.h"

void address_ball(obj_player& golfer) {
  golfer.state = states::golf;
  golfer.show(golfer.spr_golfidle);
  golfer.hsp = golfer.vsp = 0;
}

void tee_up(Thing& ball, const obj_player& golfer) {
  ball.hsp = ball.vsp = 0;
  // The ball lies 23 pixels in front of him: at x = 100 and facing left, it goes to 77.
  ball.x = golfer.x + 23 * golfer.xscale;
  ball.y = golfer.y - 2;
}

bool club_meets_ball(const obj_player& golfer) {
  const int picture_of_hit = golfer.isvavazuz ? 9 : 7;  // the chef swings longer than the prankster
  return golfer.sprite == golfer.spr_golfswing && golfer.picture() == picture_of_hit;
}

void obj_player::scr_player_golf() {
  auto* ball = golfid ? golfid.get()->as<obj_pizzaball>() : nullptr;  // null for another kind, which has no states
  landAnim = jumpAnim = false;
  movespeed = 0;
  frame_speed = 0.35;
  global.combotime = global.heattime = 60;  // he may take his time
  if (sprite == spr_golfidle) {
    move = key_left + key_right;
    if (move != 0) xscale = move;
    if (input_buffer_slap > 0) {
      input_buffer_slap = 0;
      show(spr_golfswing);
      if (key_up && ball) ball->shootup = true;
    }
  }
  // A thrown ball still counts, so that he can finish his swing after the hit. Another kind of
  // object counts as long as it exists.
  const bool has_ball = golfid && (!ball || ball->in(states::golf, states::thrown));
  if (ended(spr_golfswing) || !has_ball) state = states::normal;
}
