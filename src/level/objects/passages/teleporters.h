#pragma once

#include "player/core/player.h"

struct obj_pizzaball;

// Swallows a player who touches one with `start`, and gives him back at that with the same `trigger`.
struct obj_teleporter : Instance {
  KIND(obj_teleporter, Instance)
  FIELDS(trigger, start)
  int trigger = 0;
  bool start = false;

  obj_teleporter();
  static void add_touches(Kind& kind);
  std::string complaint() const override;
  void room_start() override;
  void touch(obj_player& traveller);
  void touch(obj_pizzaball& traveller);
  void step() override;
  void alarm(int which) override;

 private:
  enum { arrives, lets_go, ball_arrives };
  Ref<obj_player> player;
  Ref<obj_pizzaball> ball;
  struct {
    int state;
    double movespeed, grav, frame, freefallsmash;
    Sprite sprite;
  } stored{};
  const obj_teleporter* exit() const;
  void give_back(obj_player& traveller);
};
