#pragma once
// Things of earlier editions that change, follow or serve the player. No code outside the attic makes them.

#include "enemies/roster/throwers/pots.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/hazards/breakable_tv.h"
#include "level/objects/movers/older_hand.h"
#include "player/core/player.h"
#include "transformations/rider/brickball.h"
#include "transformations/small_bomb.h"

// Turns the chef into the prankster, and everybody else into the chef.
struct obj_characterswitch : Instance {
  KIND(obj_characterswitch, Instance)
  obj_characterswitch();
  TOUCHES(obj_player)
  void touch(obj_player& player);
};

// Changes the outfit with each press of up.
struct obj_dresser : Instance {
  KIND(obj_dresser, Instance)
  obj_dresser();
  void step() override;
};

// A hat on the head of the first player, as long as `global.cowboyhat` is set.
struct obj_cowboyhat : Instance {
  KIND(obj_cowboyhat, Instance)
  obj_cowboyhat();
  void create() override;
  void step() override;
};

// The reach of an older slap, with which no move strikes any more.
struct obj_slaphitbox : Instance {
  KIND(obj_slaphitbox, Instance)
  TOUCHES(obj_bomb, obj_glassblock, obj_breakabletv, obj_grabbiehandOLD, obj_cheeserobot)
  void touch(obj_bomb& bomb) { destroy(bomb); }
  void touch(obj_glassblock& glass);
  void touch(obj_breakabletv& tv) { tv.grabbed = !tv.thrown; }  // a television that flies cannot be taken
  void touch(obj_grabbiehandOLD& hand);
  void touch(obj_cheeserobot& pot);
};

// Pressing up in front of this rat makes the chef ride, and the rider walk.
struct obj_brickvavevar : Instance {
  KIND(obj_brickvavevar, Instance)
  TOUCHES(obj_player)
  obj_brickvavevar();
  void touch(obj_player& player);
};

// The hen, flying off.
struct obj_mortflyaway : Thing {
  KIND(obj_mortflyaway, Thing)
  obj_mortflyaway();
  void step() override;
};

// The rider's rat, thrown to the ground.
struct obj_ratmountgroundpound : FlungRat {
  KIND(obj_ratmountgroundpound, FlungRat)
  TOUCHED_BY(obj_baddiecollisionbox)
  void create() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void destroyed() override;
};

// With the player's style, the enemies got faster and angrier.
void scr_heatup();
void scr_heatdown();
