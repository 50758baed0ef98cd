#include "transformations/guns.h"

DEFINE_KIND(obj_shotgunback)
DEFINE_KIND(obj_shotgunbullet)

// STAND-IN: both are silent yet
void scr_pistolshoot(obj_player&, int) {}
void scr_shotgunshoot(obj_player&) {}
