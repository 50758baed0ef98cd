#pragma once
// Blocks that give way.

#include "level/objects/solids.h"

// Breaks what the players' moves break. Runs before he moves and after it.
void scr_collide_destructibles();

struct obj_destructibles : obj_solid {
  KIND(obj_destructibles, obj_solid)
};

// Walls with something behind them.
struct obj_secretblock : obj_destructibles {
  KIND(obj_secretblock, obj_destructibles)
};
struct obj_secretbigblock : obj_destructibles {
  KIND(obj_secretbigblock, obj_destructibles)
};

// Breaks from its open side only.
struct obj_onewaybigblock : obj_destructibles {
  KIND(obj_onewaybigblock, obj_destructibles)
};

// A pillar's face on a block
struct obj_deadjohnparent : obj_destructibles {
  KIND(obj_deadjohnparent, obj_destructibles)
  bool flash = false;
  double hurtx = 0;  // it shakes sideways
};

struct obj_metalblock : obj_solid {
  KIND(obj_metalblock, obj_solid)
};
struct obj_secretmetalblock : obj_metalblock {
  KIND(obj_secretmetalblock, obj_metalblock)
};

struct obj_ratblock : obj_solid {
  KIND(obj_ratblock, obj_solid)
  void scr_ratblock_destroy();  // once a frame: whether the player breaks it now
};

struct obj_iceblock : obj_solid {
  KIND(obj_iceblock, obj_solid)
};
struct obj_iceblockslope : obj_slope {
  KIND(obj_iceblockslope, obj_slope)
};
