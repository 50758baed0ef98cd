#pragma once
// Who changes the player's looks, and what he wears on his head.

#include "engine/world.h"

struct obj_player;
struct obj_player1;

const obj_player1* who_plays();  // also while a pause has frozen him

void scr_switchvavevar();  // the first player rides the rat
void scr_switchvavazuz();  // and is on foot again

// What is drawn in place of a picture: the same with whoever is played. Most forms know the chef's pictures only.
Sprite likeness(const obj_player& player, Sprite shown);

// Turns the chef into the prankster, and everybody else into the chef.
struct obj_characterswitch : Instance {
  KIND(obj_characterswitch, Instance)
  obj_characterswitch();
  static void add_touches(Kind& kind);
  void touch(obj_player& player);
};

// Another outfit with each press of up.
struct obj_dresser : Instance {
  KIND(obj_dresser, Instance)
  obj_dresser();
  void step() override;
};

struct obj_cowboyhat : Instance {
  KIND(obj_cowboyhat, Instance)
  obj_cowboyhat();
  void create() override;
  void step() override;
};
