#pragma once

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
  void touch(obj_player& traveller);
  void swallow(Thing& flying);  // takes in a ball
  void step() override;
  void alarm(int which) override;

 private:
  enum Alarms { arrives, lets_go, ball_arrives };
  Ref<obj_player> player;
  Ref<Thing> ball;
  struct {
    int state;
    double movespeed, grav, frame, freefallsmash;
    Sprite sprite;
  } stored{};
  const obj_teleporter* exit() const;
  void give_back(obj_player& traveller);
  void let_ball_out(const obj_teleporter& there);
};
