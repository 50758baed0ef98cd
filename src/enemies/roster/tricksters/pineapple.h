#pragma once

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"

struct obj_baddietaunteffect;

// Hurts players as long as it walks. When it sees a player taunt, it strikes a pose as well. In that pose it parries
// thrown enemies and bullets.
struct obj_coolpineapple : obj_baddie {
  KIND(obj_coolpineapple, obj_baddie)
  TOUCHES(obj_baddiecollisionbox, obj_shotgunbullet)
  void run_state() override;
  void decide() override;
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_shotgunbullet& bullet);

 private:
  int taunt_count = 0;  // frames that are left of the pose
  int index = 0;        // the picture that it holds in the pose
  Ref<obj_baddietaunteffect> taunteffect_inst;
  double slide = 0;     // pixels a frame that a parry pushes it back
  int trail_count = 0;  // frames of all its parries: every tenth leaves a copy behind
  void strike_pose();
  void pose();
  void start_parry();
  void parry();
};
