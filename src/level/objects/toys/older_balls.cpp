/*
 * Moves two older kinds of golf ball and pays pizza slices when one is holed. Strokes are counted
 * in `global.golfhit`, and `hole_older_ball` turns the count into slices, opens the ball blocks
 * and removes the ball. One kind leaves the slices to an obj_onebyone, which drops them over the
 * player one after another; the other throws them all out at once.
 */
#include "level/objects/toys/older_balls.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/launchers.h"
#include "level/objects/toys/golf_course.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzaballOLD)
DEFINE_KIND(obj_pizzaballOLDOLD)
DEFINE_KIND(obj_golflauncher)
DEFINE_KIND(obj_onebyone)

// Gives the slices that the strokes are worth.
static int hole_older_ball(Instance& ball) {
  global.baddieroom.add(ball.id());
  remove(ball);
  destroy_all<obj_pizzaballblock>();
  const int strokes = std::exchange(global.golfhit, 0);
  // 9 strokes give 10 slices, 10 give 5 and 29 give 1. From 30 on, the last comparison is false
  // and gives 0.
  return strokes < 10 ? 10 : strokes < 20 ? 5 : strokes < 30;
}

obj_pizzaballOLD::obj_pizzaballOLD() { sprite = spr_pizzaball_roll; }

void obj_pizzaballOLD::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}

void obj_pizzaballOLD::launch(int way, double speed, bool by_kick) {
  scale_x = way;
  movespeed = speed;
  jspd = 4;
  thrown = true;
  kicked = by_kick;
}

void obj_pizzaballOLD::step() {
  hsp = facing() * movespeed;
  frame_speed = movespeed / 20;
  if (thrown) scr_destroy_destructibles(*this, hsp, 0);
  // The way must be blocked both at the ball's height and 4 pixels higher, so a low step does not
  // turn it back.
  if (thrown && scr_solid(x + facing(), y) && scr_solid(x + facing(), y - 4)) scale_x = -scale_x, movespeed /= 1.3;
  // Each bounce halves the next jump and divides the speed by 1.3. A stroke of 14 that hits no
  // wall falls to about 1.7 after eight bounces, and the next landing ends the throw.
  if (thrown && grounded && vsp > 0 && !kicked) {
    thrown = movespeed > 2;
    if (thrown) vsp = -jspd, jspd /= 2, movespeed /= 1.3;
  }
  // A struck ball in flight loses speed only by bounces and walls, a kicked one 0.025 a frame, and
  // a rolling one 0.1.
  movespeed = Approach(movespeed, 0, !thrown ? 0.1 : kicked ? 0.025 : 0);
  if (movespeed == 0 && grounded) thrown = false;
}

void obj_pizzaballOLD::touch(Instance& other) {
  if (const auto* player = other.as<obj_player>()) {
    if (thrown || !player->in(states::handstandjump, states::lungeattack)) return;
    ++global.golfhit;
    launch(player->facing(), 14, false);
    vsp = -7;
  } else if (auto* robot = other.as<obj_golflauncher>(); robot && robot->sprite == spr_goblinbot) {
    // Changing the robot's picture below keeps it from kicking again until its animation has
    // ended.
    launch(robot->facing(), 14, true);
    y = robot->y - 46;
    robot->sprite = spr_goblinbot_kick, robot->frame = 0;
  } else if (other.is<obj_superspring>()) {
    x = other.x;
    vsp = -22;
    thrown = true;
  } else if (other.is<obj_ballgoal>() && alive()) {
    make<obj_onebyone>().count = hole_older_ball(*this);
  }
}

void obj_pizzaballOLD::end_step() {
  scr_collide();
  if (outside_room(100)) remove(*this);
}

void obj_pizzaballOLDOLD::create() {
  obj_baddie::create();
  destroyable = false;
}

void obj_pizzaballOLDOLD::decide() {
  hp = 5;
  if (vsp <= 0 || !touching<obj_ballgoal>()) return;
  for (int slices = hole_older_ball(*this); slices > 0; --slices) {
    auto& slice = make<obj_pizzaslice>(x, y);
    slice.hsp = chance.real(-5, 5);
    slice.vsp = -10;
  }
  if (auto* player = first<obj_player1>(); player && !player->beyond_reach()) {
    player->state = states::backbreaker;
    player->show(spr_player_levelcomplete);
  }
}

obj_golflauncher::obj_golflauncher() {
  sprite = spr_goblinbot;
  frame_speed = 0.35;
  depth = 10;
}
void obj_golflauncher::step() {
  if (use_collision) scr_collide();
}
void obj_golflauncher::animation_end() { sprite = spr_goblinbot; }

void obj_onebyone::alarm(int) {
  const auto* player = first<obj_player1>();
  // A count of 10 gives ten slices, 10 frames apart; the alarm after the last one removes the
  // counter.
  if (!player || count-- <= 0) return remove(*this);
  make<obj_pizzaslice>(player->x, player->y - 100);
  alarms[0] = 10;
}
