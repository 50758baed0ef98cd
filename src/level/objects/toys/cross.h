#pragma once
// The holy cross, which keeps the player safe for five seconds.

#include "frame/marks.h"
#include "player/core/player.h"
#include "sound/held.h"

// The priest. A player who touches him cannot be hurt for five seconds, and kills enemies by his touch.
struct obj_crosspriest : Instance {
  KIND(obj_crosspriest, Instance)
  TOUCHES(obj_player)
  obj_crosspriest();
  void touch(obj_player& player);
  void step() override;
};

// The cross that circles the player during these five seconds.
struct obj_crosspriest_cross : Instance, PartOfLevel {
  KIND(obj_crosspriest_cross, Instance)
  Ref<obj_player> playerid;

  obj_crosspriest_cross();
  void create() override;
  void step() override;

 private:
  double xoffset = 0;  // pixels to the right of the player
  int frames = 0;      // since it appeared
  HeldSound snd{"event:/sfx/pep/cross"};
  void circle(const obj_player& player);
  void shine(obj_player& player);
};
