#pragma once
// A taunt holds a move and lets it go on; in its first frames it parries.

#include "engine/world.h"

struct obj_player;

void scr_dotaunt(obj_player& player);  // starts one if he asks for it
void scr_create_parryhitbox(obj_player& player);

// The parry, as long as it lasts. What strikes it is sent back.
struct obj_parryhitbox : Instance {
  KIND(obj_parryhitbox, Instance)
  TOUCHES(Instance)
  Ref<obj_player> player_id;
  bool collisioned = false;  // has parried
  bool lethal = true;        // the parry hits enemies near by

  obj_parryhitbox() { visible = false; }
  void create() override;
  void step() override;
  void alarm(int) override { destroy(*this); }
  void touch(Instance& thing);
  void parry();  // also for attacks that look for it themselves

 private:
  IdList answered_;  // each thing is sent back once
};
