#pragma once

#include "enemies/framework/baddie.h"

// Hops about, and bumps the player back.
struct obj_clownmato : obj_baddie {
  KIND(obj_clownmato, obj_baddie)
};
