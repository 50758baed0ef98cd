#pragma once
// What enemies hurt players with, for their bodies do not: blows, which go with the enemy, and shots, which fly by
// themselves. A parry answers either, so nothing may be both: it would be turned twice.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// ---- Blows -------------------------------------------------------------------------------------

// Goes with the enemy as long as its attack lasts. It harms nobody in its first two frames.
struct obj_hurtbox : Instance {
  KIND(obj_hurtbox, Instance)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  Ref<obj_baddie> ID;  // whose
  bool hit = false;    // harmful by now
  double ahead = 0;    // of the enemy

  void create() override;
  void begin_step() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this, obj_parryhitbox::faces_it); }
  void destroyed() override;
  void draw() override {}
};
struct obj_forkhitbox : obj_hurtbox {
  KIND(obj_forkhitbox, obj_hurtbox)
  TOUCHED_BY(obj_parryhitbox)
  using obj_hurtbox::touch;
  void touch(obj_parryhitbox&);  // its owner pays, however far away he is
};
struct obj_baddieragehitbox : obj_hurtbox {
  KIND(obj_baddieragehitbox, obj_hurtbox)
  void create() override;
};

// Hurts the player. If that changes his state, a flash shows half way between him and the striker.
void hurt_with_flash(Instance& striker, obj_player& player);

// ---- What flies --------------------------------------------------------------------------------

// Parent of all that they throw and shoot.
struct obj_baddiehurtbox : Thing {
  KIND(obj_baddiehurtbox, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_baddiecollisionbox, obj_parryhitbox)
  int team = 0;  // 0 hurts players; 1, once one has sent it back, enemies
  void touch(obj_player& player);
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_parryhitbox& parry);
  // What its first parry does to its flight. False: it flies on, and the player does not turn after it.
  virtual bool turn_back(const Instance& /*parry*/) { return false; }
};

bool turn_round(Thing& flying);  // that flies the way it faces
