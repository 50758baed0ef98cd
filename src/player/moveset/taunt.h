#pragma once
// A taunt holds a move and lets it go on; in its first frames it parries.

#include "engine/world.h"

struct obj_player;

void scr_dotaunt(obj_player& player);  // starts one if he asks for it
void scr_create_parryhitbox(obj_player& player);

// The parry, as long as it lasts. Who can be parried says so by TOUCHED_BY(obj_parryhitbox), and by what happens then.
struct obj_parryhitbox : Instance {
  KIND(obj_parryhitbox, Instance)
  enum Turn { stays, faces_it, goes_along };  // the player, by whom he parries
  Ref<obj_player> player_id;
  bool collisioned = false;  // has parried
  bool lethal = true;        // the parry hits enemies near by

  obj_parryhitbox() { visible = false; }
  void create() override;
  void step() override;
  void alarm(int) override { destroy(*this); }
  void parry(const Instance& attack, Turn turn = stays);
  bool turns(const Instance& thing) { return player_id && turned_.add(thing.id()); }  // each thing once

 private:
  IdList turned_;
};

// The blast of a super taunt: eight copies that fly apart, 2 frames later.
struct obj_tauntaftereffectspawner : Instance {
  KIND(obj_tauntaftereffectspawner, Instance)
  void create() override;
  void alarm(int which) override;
  void draw() override {}
};
struct obj_tauntafterimage : Instance {
  KIND(obj_tauntafterimage, Instance)
  double hsp = 0, vsp = 0;
  void create() override;
  void alarm(int which) override;
  void step() override;
};
