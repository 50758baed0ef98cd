/*
 * Runs the fixed parts of a golf hole: goal, sign, hoop, two kinds of block and a magnet that
 * drags a free ball to itself. The hoop and the blocks act once, when something else breaks them
 * or makes them give way. The magnet works in every frame instead: it searches, pulls for as long
 * as the ball's own state allows, then waits before it searches again. The ball's state is thus
 * shared between the magnet and whatever strikes the ball, and a change of it ends the pull.
 */
#include "level/objects/toys/golf_course.h"

#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/piece.h"
#include "level/objects/toys/golf.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_ballgoal)
DEFINE_KIND(obj_goalsign)
DEFINE_KIND(obj_golfhoop)
DEFINE_KIND(obj_destroyablegolf)
DEFINE_KIND(obj_pizzaballblock)
DEFINE_KIND(obj_magnet)

obj_ballgoal::obj_ballgoal() {
  sprite = spr_ballgoal;
  frame_speed = 0.15;
  depth = 100;
}

obj_goalsign::obj_goalsign() {
  sprite = spr_goalsign;
  frame_speed = 0.15;
  depth = 10;
}

obj_golfhoop::obj_golfhoop() {
  sprite = spr_golfhoop;
  frame_speed = 0;
  depth = 50;
}
void obj_golfhoop::room_start() {
  // A hoop that has paid is known by its id in `global.saveroom`, which `destroyed` fills. Without
  // this check it would pay again at each visit.
  if (global.saveroom.holds(id())) remove(*this);
}
void obj_golfhoop::destroyed() {
  global.saveroom.add(id());
  sound_event_one_shot_3d("event:/sfx/misc/collect", x, y);
  constexpr int combo_time = 0;  // a hoop feeds the heat, not the combo
  pay_for_piece(50, {x, y}, combo_time);
  if (auto* camera = first<obj_camera>()) camera->healthshaketime = 30;
  create_particle(x, y, Puff::poof);
}
void obj_golfhoop::draw() { draw_repeated(*this, x, y, 0.2); }

// ---- Blocks ------------------------------------------------------------------------------------

void obj_destroyablegolf::create() {
  sprite = spr_destroyablegolf;
  frame = chance_of_looks.whole(0, frames() - 1);
}
void obj_destroyablegolf::give_way() {
  make<obj_sausageman_dead>(x + 16, y + 16).sprite = spr_doughblockdead;  // any picture can tumble off like a body
  scr_sleep(5);
  scr_destroy_tiles(*this, "Tiles_1");
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
}

obj_pizzaballblock::obj_pizzaballblock() { sprite = spr_pizzaballblock; }
void obj_pizzaballblock::give_way() {
  const Point centre = middle(box());
  // Makes one piece for each picture of the debris sprite, so that every picture flies off exactly
  // once.
  for (int piece = 0; piece < spr_pizzaballblock_debris->frames; ++piece)
    create_debris(centre.x, centre.y, spr_pizzaballblock_debris).frame = piece;
}

// ---- The magnet --------------------------------------------------------------------------------

void obj_magnet::create() {
  sprite = spr_sirnose_idle;
  frame_speed = 0.35;
  depth = -6;
  snd_ = sound_event_create_instance("event:/sfx/misc/sniff");
}

void obj_magnet::step() {
  // An empty `ballID` counts as no ball, and so does a ball in a state other than these three. The
  // reference itself is not cleared when the ball leaves; the next catch overwrites it.
  const bool has_ball = ballID && ballID->in(states::magnetpull, states::grabbed, states::golf);
  if (state == sniffs) {
    sniff_about();
  } else if (has_ball) {
    pull(*ballID);
  } else {  // a player has struck the ball away
    state = sniffs;
    // The wait is counted down in `sniff_about`, so 200 calls pass before the next search. Without
    // it, a struck ball that is free and still near could be caught again at once.
    cooldown = 200;
  }

  // The picture decides about the sound: it runs only while the ball is on its way. It is started
  // only when it is silent, so that it does not begin anew in each frame.
  if (sprite != spr_sirnose_suck) sound_event_instance_stop(snd_);
  else if (!sound_event_instance_is_playing(snd_)) scr_event_soundeffect(snd_, x, y);
}

void obj_magnet::sniff_about() {
  sprite = cooldown > 0 ? spr_sirnose_cooldown : spr_sirnose_idle;
  if (cooldown > 0) {
    --cooldown;
    return;
  }
  for (auto& ball : all<obj_pizzaball>()) {
    const bool is_near = distance_to_pos(x, y, ball.x, ball.y, 200, 150);
    // Takes the first free ball in reach, which need not be the nearest, and stops searching,
    // since `ballID` holds only one.
    if (!is_near || !ball.is_free()) continue;
    state = pulls;
    ball.state = states::magnetpull;
    hsp = ball.hsp;  // kept for `pull`: the nose itself does not move
    vsp = ball.vsp;
    ballID = ball;
    return;
  }
}

// What is left of the ball's flight carries it past the magnet at first. The magnet goes on pulling while a player
// stands over the ball with his club.
void obj_magnet::pull(obj_pizzaball& ball) {
  // The rest of the flight fades by 1 a frame, so a speed of 12 is gone after 12 frames. It does
  // not fade while the ball is grabbed or addressed.
  if (ball.state == states::magnetpull) {
    ball.sprite = spr_pizzaball_roll;
    hsp = Approach(hsp, 0, 1);
    vsp = Approach(vsp, 0, 1);
  }
  ball.x = Approach(ball.x, x, 8);
  ball.y = Approach(ball.y, y, 8);
  ball.hsp = hsp;
  ball.vsp = vsp;
  // Keeps the old direction when the ball is level with the nose, since a sign of 0 would squash
  // the picture to no width.
  if (ball.x != x) scale_x = sign(x - ball.x);
  const bool arrived = ball.x == x && ball.y == y;
  // Must come before the new picture is chosen: the old one tells that the ball was still on its
  // way in the last frame, so a ball that stays put bumps only once.
  if (arrived && sprite == spr_sirnose_suck) sound_event_one_shot_3d("event:/sfx/misc/sniffbump", x, y);
  sprite = arrived ? spr_sirnose_idle : spr_sirnose_suck;
}
