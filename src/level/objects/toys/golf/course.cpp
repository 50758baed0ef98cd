/*
 * Gives the parts of a golf hole their looks and their behaviour. Goal and sign only show a
 * picture here, while hoops and blocks act when the ball's code destroys them. The magnet works by
 * itself: it looks for a free ball, takes over its state and speed, and draws it in until the ball
 * changes to a state of flight or is gone.
 */
#include "level/objects/toys/golf/course.h"

#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/cutoffs.h"
#include "level/objects/piece.h"
#include "level/objects/strip.h"
#include "level/objects/toys/golf/golf.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_ballgoal)
DEFINE_KIND(obj_goalsign)
DEFINE_KIND(obj_golfhoop)
DEFINE_KIND(obj_destroyablegolf)
DEFINE_KIND(obj_pizzaballblock)
DEFINE_KIND(obj_magnet)

// ---- Goal and hoops ----------------------------------------------------------------------------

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
  // A hoop that has already paid goes without `destroyed`, which would pay again.
  if (global.saveroom.holds(id())) remove(*this);
}
void obj_golfhoop::destroyed() {
  global.saveroom.add(id());
  sound_event_one_shot_3d("event:/sfx/misc/collect", x, y);
  pay_for_piece(50, {x, y}, /*combo_time=*/0);
  shake_older_hud();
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
  for (int piece = 0; piece < spr_pizzaballblock_debris->frames; ++piece)
    create_debris(centre.x, centre.y, spr_pizzaballblock_debris).frame = piece;
}

// ---- The magnet --------------------------------------------------------------------------------

obj_magnet::obj_magnet() {
  sprite = spr_sirnose_idle;
  frame_speed = 0.35;
  depth = -6;
}

void obj_magnet::step() {
  const bool has_ball = ballID && ballID->in(states::magnetpull, states::grabbed, states::golf);
  if (state == sniffs) {
    sniff_about();
  } else if (has_ball) {
    pull(*ballID);
  } else {  // a player has struck the ball away
    state = sniffs;
    // A ball just struck is free and still within reach. Without this pause the magnet would catch
    // it again at once.
    cooldown = 200;
  }
  sucking.sound_while(sprite == spr_sirnose_suck, x, y);
}

void obj_magnet::sniff_about() {
  if (cooldown > 0) {
    sprite = spr_sirnose_cooldown;
    --cooldown;
    return;
  }
  sprite = spr_sirnose_idle;
  constexpr int across = 200, up_or_down = 150;  // pixels within which it smells a ball
  // Takes the first free ball within reach, not the nearest. `is_free` leaves out a ball that
  // another magnet is pulling.
  for (auto& ball : all<obj_pizzaball>())
    if (ball.is_free() && distance_to_pos(x, y, ball.x, ball.y, across, up_or_down)) return take_hold_of(ball);
}

void obj_magnet::take_hold_of(obj_pizzaball& ball) {
  state = pulls;
  ballID = ball;
  ball.state = states::magnetpull;
  // Kept here because `pull` overwrites the ball's own speed in each frame.
  hsp = ball.hsp;
  vsp = ball.vsp;
}

// The ball's own flight carries it past the magnet at first. The magnet goes on pulling while a player stands over the
// ball with his club.
void obj_magnet::pull(obj_pizzaball& ball) {
  if (ball.state == states::magnetpull) {
    ball.sprite = spr_pizzaball_roll;
    // The old speed fades by 1 a frame, while the pull below is 8 pixels a frame along each axis.
    // A ball that leaves at 17 therefore gets further away until its speed is down to 8.
    hsp = Approach(hsp, 0, 1);
    vsp = Approach(vsp, 0, 1);
  }
  ball.hsp = hsp;
  ball.vsp = vsp;
  ball.x = Approach(ball.x, x, 8);
  ball.y = Approach(ball.y, y, 8);
  // With the ball straight above or below, the sign would be 0 and leave the picture without any
  // width.
  if (ball.x != x) scale_x = sign(x - ball.x);
  const bool has_arrived = ball.x == x && ball.y == y;
  // The picture is still that of the frame before, so the bump sounds on arrival and not while the
  // ball rests there.
  if (has_arrived && sprite == spr_sirnose_suck) sound_event_one_shot_3d("event:/sfx/misc/sniffbump", x, y);
  sprite = has_arrived ? spr_sirnose_idle : spr_sirnose_suck;
}
