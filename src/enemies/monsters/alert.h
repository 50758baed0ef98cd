#pragma once
// The alert that wakes the monsters, what raises it beside the watchers, and the gates that it opens.

#include "engine/room.h"
#include "frame/solids.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"

void scr_monster_activate(const Instance& caller);
void scr_monster_deactivate(bool stopmusic = true);  // everybody and everything as before the alert

// Open as long as the alert lasts: there is no way on without waking them.
struct obj_monstergate : Instance {
  KIND(obj_monstergate, Instance)
  bool active = false;
  Ref<obj_solid> solidID;
  obj_monstergate();
  void create() override;
  void step() override;
  void open();
  void shut();
};

// Frightens him into the air, and that is heard.
struct obj_soundtrap : Instance {
  KIND(obj_soundtrap, Instance)
  TOUCHED_BY(obj_player)
  obj_soundtrap();
  void touch(obj_player& player);
};

// Springs up, screams and is gone again. It catches nobody.
struct obj_pineapplemonster : Instance {
  KIND(obj_pineapplemonster, Instance)
  FIELDS(monster, content)
  TOUCHES(obj_shotgunbullet)
  bool monster = true;  // it raises the alert
  Kind* content;        // what it leaves behind, if anything
  bool fadeout = false;

  obj_pineapplemonster();
  void create() override { choose_look(); }
  void step() override;
  void touch(obj_shotgunbullet& bullet);
  void animation_end() override;
  void choose_look();

 private:
  bool snd = false;  // it has been heard
};

// Springs one when he comes by in pizza time.
struct obj_pineapplemonsterzone : Instance {
  KIND(obj_pineapplemonsterzone, Instance)
  FIELDS(monster, content)
  TOUCHED_BY(obj_player)
  bool monster = true;
  Kind* content;
  bool shot = false;
  obj_pineapplemonsterzone();
  void touch(obj_player&);
};
