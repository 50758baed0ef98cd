#pragma once

#include "bosses/floor/boss.h"

struct obj_noiseboss : Boss {
  KIND(obj_noiseboss, Boss)
};

struct obj_noisebombboss : Thing {
  KIND(obj_noisebombboss, Thing)
};
