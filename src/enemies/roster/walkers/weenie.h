#pragma once

#include "enemies/framework/baddie.h"

struct obj_weeniehitbox;

// Only a meat grinder kills a weenie, no blow does. When it is stunned it rolls away, and sets other weenies that it
// meets rolling, too.
struct obj_weenie : obj_baddie {
  KIND(obj_weenie, obj_baddie)
  TOUCHES(Instance)  // other weenies, and whatever every enemy touches
  void run_state() override;
  void touch(Instance& other);
  bool can_be_upset() const;  // whether another weenie can knock this one over, or set it rolling
  void start_rolling();

 private:
  static constexpr int stunmax = 100;  // frames that a roll lasts
  int stuntimer = 0;                   // frames that are left of its roll
  bool stunstate = false;              // despite the name: has already rolled in this stun
  Ref<obj_weeniehitbox> hitboxID;
  void roll();
  void make_hitbox();
};

// The box by which a rolling weenie meets others
struct obj_weeniehitbox : Instance {
  KIND(obj_weeniehitbox, Instance)
  TOUCHES(obj_weenie)
  Ref<obj_weenie> baddieID;  // the weenie that rolls
  void create() override;
  void step() override;
  void touch(obj_weenie& other);
  void draw() override {}
};
