#pragma once

#include "level/objects/hazards/junk.h"
#include "player/moveset/taunt.h"

// A television that the keeper of the clock throws. It bounces through the arena. The player cannot grab it, but a
// finishing blow sends it flying like other junk.
struct obj_zadivadazportrait : obj_junk {
  KIND(obj_zadivadazportrait, obj_junk)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  int dir = 1;     // flies to the right (1) or to the left (-1)
  double spd = 6;  // pixels a frame
  obj_zadivadazportrait();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void draw() override;

 private:
  enum Alarms { next_copy };
  static constexpr int frames_to_copy = 10;  // between two red copies that the portrait leaves behind
  int bounces = 3;  // left until it breaks
  void bounce();
};
