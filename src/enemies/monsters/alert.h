#pragma once
// The alert that wakes the monsters, what raises it beside the sentries, and the gates that it opens.

#include "frame/solids.h"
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
