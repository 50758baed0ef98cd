#include "enemies/roster/tricksters/catchers.h"

#include "enemies/framework/grip.h"
#include "frame/notifications.h"
#include "sprites.h"

DEFINE_KIND(Catcher)
DEFINE_KIND(obj_golfburger)
DEFINE_KIND(obj_bigcheese)

// ---- Catching and holding the ball -------------------------------------------------------------

void Catcher::wind_up(Sprite look) {
  state = states::throwing;
  shot = false;
  show(look);
}

void Catcher::catch_ball(obj_pizzaball& ball, Sprite balls_look) {
  golfid = ball;
  ball.sprite = balls_look;
  ball.bigcheeseID = this;  // any catcher, despite the name
}

void Catcher::hold_ball(Point at) {
  obj_pizzaball& ball = *golfid;
  ball.state = states::stun;  // the ball gets up by itself if nobody sends it on
  ball.stunned = 10;
  ball.hsp = ball.hsp_carry = ball.vsp = 0;
  ball.scale_x = facing();
  ball.x = at.x;
  ball.y = at.y;
}

obj_pizzaball& Catcher::send_ball(double ahead, double up) {
  obj_pizzaball& ball = *golfid;
  golfid.reset();
  ball.x = x;
  ball.y = y;
  ball.depth = 0;
  ball.scr_pizzaball_go_to_thrown(ahead * facing(), up, /*high=*/false);
  return ball;
}

void Catcher::end_step() {
  if (state != states::throwing) golfid.reset();
  obj_baddie::end_step();
}

// ---- The burger --------------------------------------------------------------------------------

void obj_golfburger::touch(obj_pizzaball& ball) {
  const bool is_busy = golfcooldown > 0 || in(states::throwing, states::stun, states::grabbed, states::hit);
  if (is_busy || !ball.is_free()) return;
  wind_up(spr_golfburger_golf);
  catch_ball(ball, ball.stunfallspr);
  scale_x = shootdir ? sign(shootdir) : -facing();
}

void obj_golfburger::run_state() {
  if (golfcooldown > 0) --golfcooldown;
  if (state == states::throwing) return swing();
  obj_baddie::run_state();
}

void obj_golfburger::swing() {
  golfcooldown = 100;  // counts from the end of the swing
  hsp = 0;
  if (at_last_frame()) return walk_on();
  if (!golfid) return;
  hold_ball({x + 24 * facing(), y - 2});
  if (picture() < strikes_on) return;
  shot = true;
  notification_push(Notice::ball_struck, {own_kind()});
  sound_event_one_shot_3d("event:/sfx/misc/golfpunch", x, y);
  send_ball(14, 7);
}

// A dying burger tosses up its ball.
void obj_golfburger::destroyed() {
  if (golfid) golfid->scr_pizzaball_go_to_thrown(2 * facing(), 12);
  obj_baddie::destroyed();
}

// ---- The big cheese ----------------------------------------------------------------------------

void obj_bigcheese::touch(obj_player& player) {
  const bool was_just_hurled = hurled == player;
  if (state == states::throwing || was_just_hurled || player.beyond_reach()) return;
  wind_up(spr_bigcheese_throw);
  grip = obj_grip::take(*this, player, player.spr_tumble);
}

// Catches a ball that moves. One that lies still is left to the player.
void obj_bigcheese::touch(obj_pizzaball& ball) {
  const bool lies_still = ball.hsp == 0 && ball.state != states::thrown;
  if (state == states::throwing || !ball.is_free() || lies_still) return;
  wind_up(spr_bigcheese_throw);
  catch_ball(ball, spr_pizzaball_roll);
}

void obj_bigcheese::run_state() {
  if (hurled && !overlaps(*hurled)) hurled.reset();
  frame_speed = state == states::walk ? 0.25 : 0.35;
  if (state == states::throwing) return throw_on();
  obj_baddie::run_state();
  if (state == states::walk) hsp = 0;
}

void obj_bigcheese::throw_on() {
  hsp = 0;
  if (picture() < hurls_on) carry();
  else if (!shot) hurl();
  if (at_last_frame()) walk_on();
}

obj_player* obj_bigcheese::held_player() const { return grip ? grip->held() : nullptr; }

// The place of its hands in the present picture of the throw.
Point obj_bigcheese::hands() const {
  constexpr int first = 5;  // the frame that belongs to the first of these places
  constexpr Point places[] = {{36, -14}, {30, -17},  {19, -19},  {15, -18}, {-9, -16},
                              {-30, -20}, {-38, -36}, {-70, -50}, {-67, -50}};
  const Point at = places[std::clamp<int>(picture() - first, 0, std::size(places) - 1)];
  return {x + at.x * facing(), y + at.y};
}

// What the cheese holds glides into its hands: by a fifth of the way that is left, in each frame.
void obj_bigcheese::carry() {
  const Point to = hands();
  auto nearer = [](double from, double goal) { return from + (goal - from) * 0.2; };
  if (golfid) {
    hold_ball({nearer(golfid->x, to.x), nearer(golfid->y, to.y)});
    golfid->depth = -14;
  }
  if (obj_player* player = held_player()) {
    player->x = nearer(player->x, to.x);
    player->y = nearer(player->y, to.y);
    player->xscale = facing();
  }
}

void obj_bigcheese::hurl() {
  constexpr double ahead = 12, up = 14;  // pixels a frame
  shot = true;
  sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
  if (golfid) {
    obj_pizzaball& ball = send_ball(ahead, up);
    ball.sit = false;
    ball.hitbuffer = 20;
  }
  if (obj_player* player = held_player()) {
    hurled = player;
    player->state = states::tumble;
    player->x = x;
    player->y = y;
    player->movespeed = ahead;
    player->vsp = -up;
    player->jumpstop = true;
  }
}

// A player whom a big cheese has thrown cannot jump out of his tumble as long as he overlaps it.
bool obj_player::touches_hurler() const { return touching<obj_bigcheese>(); }
