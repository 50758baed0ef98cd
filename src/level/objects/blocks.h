#pragma once
// Blocks that give way.

#include "level/objects/solids.h"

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

struct obj_metalblock : obj_solid {
  KIND(obj_metalblock, obj_solid)
};
struct obj_secretmetalblock : obj_metalblock {
  KIND(obj_secretmetalblock, obj_metalblock)
};

struct obj_ratblock : obj_solid {
  KIND(obj_ratblock, obj_solid)
};

struct obj_iceblock : obj_solid {
  KIND(obj_iceblock, obj_solid)
};
struct obj_iceblockslope : obj_slope {
  KIND(obj_iceblockslope, obj_slope)
};
