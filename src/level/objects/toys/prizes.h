#pragma once
// Small things of single levels, most of which help or pay the player once a run.

#include "frame/solids.h"
#include "level/cycle/finds/pickup.h"

// Milk, which puts out the pepper that makes the player fly. It works every time, and pays the first time.
struct obj_freemilk : Instance {
  KIND(obj_freemilk, Instance)
  TOUCHES(obj_player)
  Ref<obj_player> playerid;  // the player who drinks

  obj_freemilk();
  void touch(obj_player& player);
  void step() override;
  void animation_end() override;
};

// A machine that takes four coins from a player who jumps against it from below, and gives nothing.
struct obj_weaponmachine : obj_solid {
  KIND(obj_weaponmachine, obj_solid)
  obj_weaponmachine();
  void room_start() override;
  void step() override;
  void animation_end() override;
};

// The number of the player's coins, shown over him near an obj_weaponmachine.
struct obj_pizzacoinindicator : Instance {
  KIND(obj_pizzacoinindicator, Instance)
  obj_pizzacoinindicator() { depth = -100; }
  void draw() override;
};

// A playing card. The cards with one `trigger` pay together, once all of them have been turned.
struct obj_flush : Pickup {
  KIND(obj_flush, Pickup)
  FIELDS(type, trigger)
  enum { face_down, face_up } state = face_down;
  int type = 0;  // 0 pizza, 1 skull, 2 rat
  int trigger = 1;

  obj_flush();
  int points() const;
  std::string complaint() const override;
  void room_start() override;
  void touched_by(obj_player&) override;
  void animation_end() override;

 private:
  void pay_hand() const;
};

// Adds its time to the war's countdown when it is broken.
struct obj_nuketerminal : Instance {
  KIND(obj_nuketerminal, Instance)
  FIELDS(minutes, seconds)
  int minutes = 0, seconds = 30;

  obj_nuketerminal();
  static void add_touched_by();
  void room_start() override;
  void touch(Instance&) { destroy(*this); }
  void destroyed() override;
};

// An asteroid that breaks only when the player rides a rocket into it.
struct obj_asteroid : Pickup {
  KIND(obj_asteroid, Pickup)
  obj_asteroid();
  void touched_by(obj_player& player) override;
  void destroyed() override;
};

// A flying saucer. It takes off as soon as it is seen, once a lap.
struct obj_ufoexterior : Instance {
  KIND(obj_ufoexterior, Instance)
  double vsp = 0;  // pixels a frame, upwards
  obj_ufoexterior();
  void room_start() override;
  void step() override;

 private:
  int frames_ = 0;  // since it took off
};

// The alien whom the saucer has left behind
struct obj_alienbyebye : Instance {
  KIND(obj_alienbyebye, Instance)
  obj_alienbyebye();
  void draw() override;
  void animation_end() override { remove(*this); }
};

// An alien that turns into `content` when the player touches it.
struct obj_alienpickup : Pickup {
  KIND(obj_alienpickup, Pickup)
  FIELDS(content)
  Kind* content = nullptr;  // what it turns into

  obj_alienpickup();
  std::string complaint() const override { return content ? "" : "has no content"; }
  void touched_by(obj_player&) override;
};
