#pragma once

#include "frame/thing.h"

struct obj_electricpotato : Thing {
  KIND(obj_electricpotato, Thing)
};
