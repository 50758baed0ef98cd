#pragma once
// Blows and contact boxes of enemies in earlier editions. Each follows its enemy. A room may place them.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"

// What all of them have in common.
struct FollowsEnemy : Instance {
  KIND(FollowsEnemy, Instance)
  Ref<obj_baddie> baddieID;

 protected:
  void follow();  // takes on the enemy's place and direction
};

// A plaster that sticks to an enemy.
struct obj_enemybandaid : FollowsEnemy {
  KIND(obj_enemybandaid, FollowsEnemy)
  void end_step() override;
};

// The blow of a thrown enemy: it kills other enemies on its way.
struct obj_chargeenemyhitbox : FollowsEnemy {
  KIND(obj_chargeenemyhitbox, FollowsEnemy)
  TOUCHES(obj_baddiecollisionbox)
  void step() override;
  void touch(obj_baddiecollisionbox& box);
};

// An older contact box of an enemy. A bullet kills the enemy, and while he is dazed (`stun`), so does a player who
// strikes him.
struct obj_baddiecollisionboxother : FollowsEnemy {
  KIND(obj_baddiecollisionboxother, FollowsEnemy)
  TOUCHES(obj_player, obj_shotgunbullet)
  void step() override;
  void touch(obj_player& player);
  void touch(obj_shotgunbullet&) { kill(); }
  void draw() override {}

 private:
  void kill();
};

// A blow in front of and below an enemy, as long as he is on guard.
struct obj_enguardehitbox : FollowsEnemy {
  KIND(obj_enguardehitbox, FollowsEnemy)
  TOUCHES(obj_player)
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void draw() override {}
};

// ---- The cool pineapple ------------------------------------------------------------------------

// An older blow of the cool pineapple, which lasts as long as its walk.
struct obj_pineahitbox : FollowsEnemy {
  KIND(obj_pineahitbox, FollowsEnemy)
  States lasts{states::idle, states::walk};
  void step() override;
  void draw() override {}
};

// The blow of the cool pineapple's spin, which lasts as long as its state `punch`. The pineapple itself does nothing in
// that state, so the blow also moves it.
struct obj_pineabreakdancehitbox : obj_pineahitbox {
  KIND(obj_pineabreakdancehitbox, obj_pineahitbox)
  int breakdance = 0;  // frames that are left of the spin
  double breakdance_movespeed = 0;
  obj_pineabreakdancehitbox() { lasts = {states::punch}; }
  void step() override;

 private:
  int trail_frames_ = 0;
  void spin(obj_baddie& pineapple);
  void turn_at_wall(obj_baddie& pineapple);
};
