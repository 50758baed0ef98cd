#pragma once

#include "engine/world.h"

// A fight is on as long as it exists. Both sides' health is a grid of pips.
struct obj_bosscontroller : Instance {
  KIND(obj_bosscontroller, Instance)
  int player_hp = 0, player_maxhp = 0;
  int player_rowmax = 0, player_columnmax = 0;
  double player_hp_x = 0, player_hp_y = 0, player_xpad = 0, player_ypad = 0;
};

// A card on its way to the player's pips
struct obj_hpeffect : Instance {
  KIND(obj_hpeffect, Instance)
};

struct obj_vigilante_duelintro : Instance {
  KIND(obj_vigilante_duelintro, Instance)
};

// In fights and endings a level's score, combo and television stay away.
bool is_bossroom();
