#pragma once

#include "enemies/framework/hurtboxes.h"
#include "level/objects/blows/bullet.h"

// Hurts as long as it walks. It cannot see a taunt without striking a pose of its own, and then it parries.
struct obj_coolpineapple : obj_baddie {
  KIND(obj_coolpineapple, obj_baddie)
  TOUCHES(obj_baddiecollisionbox, obj_shotgunbullet)
  int taunt_count = 0;  // frames that are left of the pose
  int index = 0;        // which one
  AnyRef taunteffect_inst;
  int breakdance = 0;  // frames that are left of its spin, the state `punch`
  double breakdance_movespeed = 0;

  void run_state() override;
  void decide() override;
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_shotgunbullet& bullet);

 private:
  double slide_ = 0;  // backwards, in the parry
  int trail_count_ = 0;
  bool trail_is_due() { return trail_count_++ % 10 == 0; }
  void strike_pose();
  void pose();
  void start_parry();
  void parry();
  void spin();
};

// Of an earlier edition: they go with its walk, and with its spin.
struct obj_pineahitbox : Instance {
  KIND(obj_pineahitbox, Instance)
  Ref<obj_baddie> ID;
  States lasts{states::idle, states::walk};
  void step() override;
  void draw() override {}
};
struct obj_pineabreakdancehitbox : obj_pineahitbox {
  KIND(obj_pineabreakdancehitbox, obj_pineahitbox)
  obj_pineabreakdancehitbox() { lasts = {states::punch}; }
};
