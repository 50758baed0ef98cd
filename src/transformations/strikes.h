#pragma once
// What the player strikes with in his forms. Blocks look for these.

#include "engine/world.h"

struct obj_baddie;
struct obj_player;

// Nothing makes it any more (unreached.cpp).
struct obj_firemouth_projectile : Instance {
  KIND(obj_firemouth_projectile, Instance)
  double hsp = 0;
  void create() override;
  void step() override;
};

// Where the hen is swung, for 15 frames. What a swing downwards meets throws him up again.
struct obj_morthitbox : Instance {
  KIND(obj_morthitbox, Instance)
  TOUCHES(Instance)
  Ref<obj_player> playerid;
  void create() override;
  void aim(obj_player& player, int degrees);  // 0 ahead, 90 up, 270 down
  void alarm(int) override { remove(*this); }
  void step() override;
  void touch(Instance& other);

 private:
  void Duva_DownMovement() const;
  void knock_out(obj_baddie& enemy);
  void catch_hook(const Instance& hook);
};
