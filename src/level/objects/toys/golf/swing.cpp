/*
 * Holds the golfer's side of a stroke. The ball calls `address_ball` when it is grabbed, then
 * `tee_up` and `club_meets_ball` in each frame of its state `golf`. Meanwhile `scr_player_golf`
 * lets the player turn and start the swing.
 */
#include "level/objects/toys/golf/swing.h"

#include "global.h"
#include "level/objects/toys/golf/golf.h"
#include "player/core/player.h"
#include "sprites.h"

void address_ball(obj_player& golfer) {
  golfer.state = states::golf;
  golfer.show(golfer.spr_golfidle);
  golfer.hsp = golfer.vsp = 0;
}

void tee_up(Thing& ball, const obj_player& golfer) {
  ball.hsp = ball.vsp = 0;
  ball.x = golfer.x + 23 * golfer.xscale;
  ball.y = golfer.y - 2;
}

bool club_meets_ball(const obj_player& golfer) {
  const int picture_of_hit = golfer.isvavazuz ? 9 : 7;  // the chef swings longer than the prankster
  return golfer.sprite == golfer.spr_golfswing && golfer.picture() == picture_of_hit;
}

static void aim_and_swing(obj_player& golfer, obj_pizzaball* ball) {
  // Both keys together cancel out, and he keeps facing the same way.
  golfer.move = golfer.key_left + golfer.key_right;
  if (golfer.move != 0) golfer.xscale = golfer.move;
  if (golfer.input_buffer_slap <= 0) return;
  golfer.input_buffer_slap = 0;
  golfer.show(golfer.spr_golfswing);
  // Remembered on the ball, so the up key may be let go before the club lands.
  if (golfer.key_up && ball) ball->shootup = true;
}

void obj_player::scr_player_golf() {
  auto* ball = golfid ? golfid.get()->as<obj_pizzaball>() : nullptr;  // null for a ball of earlier plans
  landAnim = jumpAnim = false;
  movespeed = 0;
  frame_speed = 0.35;
  global.combotime = global.heattime = full_combotime;  // the combo waits for the stroke
  if (sprite == spr_golfidle) aim_and_swing(*this, ball);
  // `thrown` is allowed so that the swing can play to its end after the ball has gone.
  const bool lost_ball = !golfid || (ball && !ball->in(states::golf, states::thrown));
  if (lost_ball || ended(spr_golfswing)) state = states::normal;
}
