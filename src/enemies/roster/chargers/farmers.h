#pragma once
// Country folk: they mind their own business until somebody comes near, and then they hop and run.

#include "enemies/framework/hurtboxes.h"

// The turnip stands at his post, and runs with his fork as long as a player is anywhere near.
struct obj_farmerbaddie : obj_baddie {
  KIND(obj_farmerbaddie, obj_baddie)
  FIELDS(idle)
  bool idle = true;  // has not left his post yet
  int cooldown = 0;  // frames until he notices anybody again
  double attackspeed = 0;

  obj_farmerbaddie();
  void run_state() override;
  void decide() override;
  bool attacks(const obj_player&) const override { return idle; }

 protected:
  double disx = 270;  // how far he sees
  Sprite readyspr, ragespr;

 private:
  bool outofsight_ = false;
  int waitbuffer_ = 0;
  void watch(const obj_player& player);
  void run(const obj_player& player);
};

// From their posts the chestnut throws down and the chilli up. The chilli has no fork: he burns.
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

// The pudding lights himself, and runs to and fro for two seconds.
struct obj_peasanto : obj_baddie {
  KIND(obj_peasanto, obj_baddie)
  int flame_buffer = 0, attack_cooldown = 0;  // frames left of his run, and of the rest after it
  void decide() override;
  void charge() override;
};

// His flame does not hurt: it sends players sky-high.
struct obj_peasantohitbox : Instance {
  KIND(obj_peasantohitbox, Instance)
  TOUCHES(obj_player)
  Ref<obj_baddie> ID;
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override {}
};
