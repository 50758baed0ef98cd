#pragma once

#include "frame/thing.h"

// A small fight of its own. As long as it lasts no gate lets anybody through.
// STAND-IN: the fight
struct obj_noisesatellite : Thing {
  KIND(obj_noisesatellite, Thing)
};
