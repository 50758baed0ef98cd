#pragma once
// Country folk, who leave players alone until one comes near. Then they hop and run.

#include "enemies/framework/hurtboxes.h"

// The turnip. It stands at its post until it sees a player, and then runs with its fork as long as he is near.
struct obj_farmerbaddie : obj_baddie {
  KIND(obj_farmerbaddie, obj_baddie)
  FIELDS(idle)
  bool idle = true;        // still stands at its post, the only place from which it throws
  int cooldown = 0;        // frames until it notices players again
  double attackspeed = 0;  // pixels a frame, while it runs

  obj_farmerbaddie();
  void run_state() override;
  void decide() override;
  bool attacks(const obj_player&) const override { return idle; }

 protected:
  double disx = 270;         // pixels to either side in which it notices players
  Sprite readyspr, ragespr;  // its pictures at its post, and when it runs

 private:
  bool outofsight_ = false;  // has lost sight of the player
  int waitbuffer_ = 0;       // frames until it slows down after that
  void watch(const obj_player& player);
  void run(const obj_player& player);
  void change_pace(bool sees_player);
};

// The chestnut and the chilli. At their posts the chestnut throws things down, and the chilli throws them up. The
// chilli has no fork: when it runs, its touch burns.
struct obj_farmerbaddie2 : obj_farmerbaddie {
  KIND(obj_farmerbaddie2, obj_farmerbaddie)
  obj_farmerbaddie2();
  void let_go() override;
};
struct obj_farmerbaddie3 : obj_farmerbaddie {
  KIND(obj_farmerbaddie3, obj_farmerbaddie)
  TOUCHES(obj_player)
  obj_farmerbaddie3();
  void touch(obj_player& player);
};

// The pudding. It sets itself on fire, and runs to and fro for two seconds.
struct obj_peasanto : obj_baddie {
  KIND(obj_peasanto, obj_baddie)
  int flame_buffer = 0;     // frames that are left of its run
  int attack_cooldown = 0;  // frames until it can burn again
  void decide() override;
  void charge() override;

 private:
  void catch_fire(const obj_player& player);
  void burn();
};

// The pudding's flame. It does not hurt, but sends players up into the air.
struct obj_peasantohitbox : Instance {
  KIND(obj_peasantohitbox, Instance)
  TOUCHES(obj_player)
  Ref<obj_baddie> ID;  // the pudding that burns
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override {}
};
