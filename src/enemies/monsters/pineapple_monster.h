#pragma once
// Pineapples that frighten the player, and wake the monsters.

#include "enemies/roster/set_pieces/piranha.h"
#include "engine/world.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"

// A pineapple that pops up, screams and disappears. It does not catch the player.
struct obj_pineapplemonster : Instance {
  KIND(obj_pineapplemonster, Instance)
  FIELDS(monster, content)
  TOUCHES(obj_shotgunbullet)
  bool monster = true;                                  // it raises the alert
  Kind* content = &obj_pineappleprojectilespawn::kind;  // what it leaves behind, if anything

  obj_pineapplemonster();
  void create() override { choose_look(); }
  void step() override;
  void touch(obj_shotgunbullet& bullet);
  void animation_end() override;
  void choose_look();

 private:
  enum { fades_in, pops_up, fades_out } phase = fades_in;
  bool has_screamed = false;
  void hatch();
};

// An area in which a pineapple pops up when the player enters it in pizza time.
struct obj_pineapplemonsterzone : Instance {
  KIND(obj_pineapplemonsterzone, Instance)
  FIELDS(monster, content)
  TOUCHED_BY(obj_player)
  bool monster = true;                                  // its pineapple raises the alert
  Kind* content = &obj_pineappleprojectilespawn::kind;  // what its pineapple leaves behind
  bool shot = false;                                    // its pineapple has popped up since the last alert
  obj_pineapplemonsterzone();
  void touch(obj_player&);
};
