#pragma once
// The pepper's jump, and the jetpack that gives it for ever.

#include "frame/thing.h"

struct obj_player;

struct obj_firemouthflame : Thing {
  KIND(obj_firemouthflame, Thing)
};

void scr_do_pepperpizzajump(obj_player& player);
