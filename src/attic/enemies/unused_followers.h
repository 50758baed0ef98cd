#pragma once
// Followers of enemies that nobody makes today.

#include "attic/enemies/followers.h"

// A plaster that sticks to an enemy.
struct obj_enemybandaid : FollowsEnemy {
  KIND(obj_enemybandaid, FollowsEnemy)
  void end_step() override { step(); }  // the enemy has just moved
};

// The blow of a thrown enemy: it kills other enemies on its way.
struct obj_chargeenemyhitbox : FollowsEnemy {
  KIND(obj_chargeenemyhitbox, FollowsEnemy)
  TOUCHES(obj_baddiecollisionbox)
  void step() override;
  void touch(obj_baddiecollisionbox& box);
};

// A blow in front of and below an enemy, as long as he is on guard.
struct obj_enguardehitbox : FollowsEnemy {
  KIND(obj_enguardehitbox, FollowsEnemy)
  TOUCHES(obj_player)
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void draw() override {}
};

// The outline of the cool pineapple's blow, while it walks or stands. This one hurts nobody: an obj_forkhitbox does.
struct obj_pineahitbox : FollowsEnemy {
  KIND(obj_pineahitbox, FollowsEnemy)
  void step() override;
  void draw() override {}

 protected:
  States lasts{states::idle, states::walk};  // the pineapple's states in which the outline exists
};

// The outline of its spin. The pineapple itself has no script for that state, so the outline moves it, too.
struct obj_pineabreakdancehitbox : obj_pineahitbox {
  KIND(obj_pineabreakdancehitbox, obj_pineahitbox)
  int breakdance = 0;  // frames that are left of the spin; set by its maker
  obj_pineabreakdancehitbox() { lasts = {states::punch}; }
  void step() override;

 private:
  double breakdance_movespeed = 0;  // pixels a frame
  int frames_spun = 0;
  void spin(obj_baddie& pineapple);
  void turn_at_wall(obj_baddie& pineapple);
};
