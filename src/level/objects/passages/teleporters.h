#pragma once

#include <string>

#include "player/core/player.h"

// A teleporter with `start` swallows a player who touches it. He comes out at the one without `start` that has the
// same `trigger`.
struct obj_teleporter : Instance {
  KIND(obj_teleporter, Instance)
  FIELDS(trigger, start)
  TOUCHES(obj_player)
  int trigger = 0;
  bool start = false;

  obj_teleporter();
  std::string complaint() const override;
  void room_start() override;
  void touch(obj_player& player);
  void swallow(Thing& ball);  // the same for a golf ball
  void step() override;
  void alarm(int which) override;

 private:
  enum Alarms { arrives, lets_go, ball_arrives };
  struct Move {  // what a player is doing
    int state = 0;
    double movespeed = 0, grav = 0, frame = 0, freefallsmash = 0;
    Sprite sprite;
    static Move of(const obj_player& player);
    void go_on(obj_player& player) const;
  };
  Ref<obj_player> traveller;
  Move interrupted;  // what the traveller goes on with
  Ref<Thing> held_ball;
  const obj_teleporter* way_out() const;
  void let_traveller_out(const obj_teleporter& there);
  void let_ball_out(const obj_teleporter& there);
};
