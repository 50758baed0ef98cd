#pragma once

#include "global.h"

inline void begin_pizza_time() {
  global.panic = true;
  global.fill = 4000;  // over five minutes are left
}
