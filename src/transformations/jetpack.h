#pragma once
// The pepper's jump, and the jetpack that gives it for ever.

#include "engine/world.h"

struct obj_player;

struct obj_firemouthflame : Instance {
  KIND(obj_firemouthflame, Instance)
};

void scr_do_pepperpizzajump(obj_player& player);
