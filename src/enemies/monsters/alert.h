#pragma once
// The alert that wakes the monsters, what raises it beside the sentries, and the gates that it opens.

#include "engine/room.h"
#include "frame/solids.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"

void scr_monster_activate(const Instance& caller);  // `caller` has raised the alert, and counts for an achievement
// Ends the alert, and puts all back as it was before: also the music, unless `stopmusic` is false.
void scr_monster_deactivate(bool stopmusic = true);

// A gate that is open only during the alert: the player has to wake the monsters to get on.
struct obj_monstergate : Instance {
  KIND(obj_monstergate, Instance)
  bool active = false;     // open
  Ref<obj_solid> solidID;  // the wall in it, which sleeps while the gate is open
  obj_monstergate();
  void create() override;
  void step() override;
  void open();
  void shut();
};

// Frightens the player, who flies up and raises the alert.
struct obj_soundtrap : Instance {
  KIND(obj_soundtrap, Instance)
  TOUCHED_BY(obj_player)
  obj_soundtrap();
  void touch(obj_player& player);
};

// A pineapple that pops up, screams and disappears. It does not catch the player.
struct obj_pineapplemonster : Instance {
  KIND(obj_pineapplemonster, Instance)
  FIELDS(monster, content)
  TOUCHES(obj_shotgunbullet)
  bool monster = true;   // it raises the alert
  Kind* content;         // what it leaves behind, if anything; usually a flying piranha
  bool fadeout = false;  // it has popped up, and disappears

  obj_pineapplemonster();
  void create() override { choose_look(); }
  void step() override;
  void touch(obj_shotgunbullet& bullet);
  void animation_end() override;
  void choose_look();

 private:
  bool has_screamed_ = false;
};

// An area in which a pineapple pops up when the player enters it in pizza time.
struct obj_pineapplemonsterzone : Instance {
  KIND(obj_pineapplemonsterzone, Instance)
  FIELDS(monster, content)
  TOUCHED_BY(obj_player)
  bool monster = true;  // its pineapple raises the alert
  Kind* content;        // what its pineapple leaves behind
  bool shot = false;    // its pineapple has popped up since the last alert
  obj_pineapplemonsterzone();
  void touch(obj_player&);
};
