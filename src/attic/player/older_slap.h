#pragma once

#include "enemies/roster/throwers/pots.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/hazards/breakable_tv.h"
#include "level/objects/movers/older_hand.h"
#include "transformations/small_bomb.h"

// A slap of earlier editions: an invisible box, which strikes what it touches. No move makes one any more.
struct obj_slaphitbox : Instance {
  KIND(obj_slaphitbox, Instance)
  TOUCHES(obj_bomb, obj_glassblock, obj_breakabletv, obj_grabbiehandOLD, obj_cheeserobot)
  void touch(obj_bomb& bomb) { destroy(bomb); }
  void touch(obj_glassblock& glass);
  void touch(obj_breakabletv& tv) { tv.be_grabbed(); }
  void touch(obj_grabbiehandOLD& hand) { hand.greet(-scale_x); }
  void touch(obj_cheeserobot& pot);
};
