#include "transformations/guns.h"

DEFINE_KIND(obj_shotgunback)

// STAND-IN: both are silent yet
void scr_pistolshoot(obj_player&, int) {}
void scr_shotgunshoot(obj_player&) {}
