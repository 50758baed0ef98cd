#pragma once
// What the player strikes with in his forms, and his warriors with. Blocks and enemies look for these.

#include "enemies/framework/baddie.h"

// Where the hen is swung, for 15 frames. What a swing downwards meets throws him up again: hen_swing.cpp.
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

// Nothing makes these two any more.
struct obj_firemouth_projectile : Instance {
  KIND(obj_firemouth_projectile, Instance)
  TOUCHED_BY(obj_baddiecollisionbox)
  double hsp = 0;
  void create() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
};
struct obj_toppinwarriorattack : Instance {
  KIND(obj_toppinwarriorattack, Instance)
  TOUCHED_BY(obj_baddiecollisionbox)
  AnyRef attackerID;  // hidden meanwhile
  double movespeed = 12;

  obj_toppinwarriorattack();
  void create() override { alarms[0] = 100; }
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void alarm(int which) override;
};
