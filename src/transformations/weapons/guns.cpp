#include "transformations/weapons/guns.h"

DEFINE_KIND(obj_shotgunback)

// STAND-IN: guns are silent yet
void scr_pistolshoot(obj_player&, int) {}
void scr_shotgunshoot(obj_player&) {}
void scr_shotgunshoot_down(obj_player&) {}
