#pragma once
// Two enemies that catch the golf ball, wind up, and send it on. Meanwhile they are in state `throwing`.

#include "enemies/framework/baddie.h"
#include "level/objects/toys/golf/golf.h"
#include "player/core/player.h"

struct obj_grip;

// What both have in common. A catcher that is disturbed drops the ball.
struct Catcher : obj_baddie {
  KIND(Catcher, obj_baddie)
  Ref<obj_pizzaball> golfid;  // the ball that it holds
  bool shot = false;          // has sent off what it caught
  void end_step() override;

 protected:
  void wind_up(Sprite look);  // begins the state `throwing`
  void catch_ball(obj_pizzaball& ball, Sprite balls_look);
  void hold_ball(Point at);
  obj_pizzaball& send_ball(double ahead, double up);  // with these speeds in pixels a frame
};

// A burger that drives the golf ball away with its club. Otherwise it is an enemy like any other.
struct obj_golfburger : Catcher {
  KIND(obj_golfburger, Catcher)
  FIELDS(shootdir)
  TOUCHES(obj_pizzaball)
  static constexpr int strikes_on = 6;  // the frame in which its club meets the ball
  int shootdir = 0;  // the direction in which it drives the ball: -1, 1, or 0 for behind its back

  void run_state() override;
  bool may_be_scared() const override { return state != states::throwing; }
  void touch(obj_pizzaball& ball);
  void destroyed() override;

 private:
  int golfcooldown = 0;  // frames until it catches again
  void swing();
};

// A big cheese that throws the golf ball, and players too. Players cannot harm it.
struct obj_bigcheese : Catcher {
  KIND(obj_bigcheese, Catcher)
  TOUCHES(obj_player, obj_pizzaball)
  static constexpr int hurls_on = 15;  // the frame of its throw in which it lets go

  void run_state() override;
  void touch(obj_player& player);
  void touch(obj_pizzaball& ball);

 private:
  Ref<obj_grip> grip;
  Ref<obj_player> hurled;  // the player whom it has thrown, until he no longer touches it
  obj_player* held_player() const;
  Point hands() const;
  void throw_on();
  void carry();
  void hurl();
};
