#pragma once
// Blows and contact boxes of enemies in earlier editions. Each follows its enemy. A room may place them.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"

// A plaster that sticks to an enemy.
struct obj_enemybandaid : Instance {
  KIND(obj_enemybandaid, Instance)
  Ref<obj_baddie> baddieid;  // the enemy that it follows. The blows below call theirs `baddieID` or `ID`
  void end_step() override;
};

// The blow of a thrown enemy: it kills other enemies on its way.
struct obj_chargeenemyhitbox : Instance {
  KIND(obj_chargeenemyhitbox, Instance)
  TOUCHES(obj_baddiecollisionbox)
  Ref<obj_baddie> baddieID;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
};

// An older contact box of an enemy: a bullet kills him, and so does any blow while he is stunned.
struct obj_baddiecollisionboxother : Instance {
  KIND(obj_baddiecollisionboxother, Instance)
  TOUCHES(obj_player, obj_shotgunbullet)
  Ref<obj_baddie> baddieID;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_shotgunbullet&) { kill(); }
  void draw() override {}

 private:
  void kill();
};

// A blow in front of and below an enemy, as long as he is on guard.
struct obj_enguardehitbox : Instance {
  KIND(obj_enguardehitbox, Instance)
  TOUCHES(obj_player)
  Ref<obj_baddie> baddieID;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void draw() override {}
};

// ---- The cool pineapple ------------------------------------------------------------------------

// An older blow of the cool pineapple, which lasts as long as its walk.
struct obj_pineahitbox : Instance {
  KIND(obj_pineahitbox, Instance)
  Ref<obj_baddie> ID;
  States lasts{states::idle, states::walk};
  void step() override;
  void draw() override {}
};

// The blow of the cool pineapple's spin, which lasts as long as its state `punch`. It also moves the pineapple.
struct obj_pineabreakdancehitbox : obj_pineahitbox {
  KIND(obj_pineabreakdancehitbox, obj_pineahitbox)
  int breakdance = 0;  // frames that are left of the spin
  double breakdance_movespeed = 0;
  obj_pineabreakdancehitbox() { lasts = {states::punch}; }
  void step() override;

 private:
  int trail_frames_ = 0;
  void spin(obj_baddie& pineapple);
};
