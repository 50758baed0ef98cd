#pragma once

#include <optional>

#include "engine/world.h"

// A fight is on as long as it exists. Both sides' health is a grid of pips.
struct obj_bosscontroller : Instance {
  KIND(obj_bosscontroller, Instance)
  AnyRef bossID;  // whom the fight is against
  int player_hp = 0, player_maxhp = 0;
  int player_rowmax = 0, player_columnmax = 0;
  double player_hp_x = 0, player_hp_y = 0, player_xpad = 0, player_ypad = 0;
};

// Where pip n of a grid lies; each further layer 3 pixels up and to the left. Nothing beyond the last.
std::optional<Point> scr_bosscontroller_get_health_pos(int n, int rows, int columns, int capacity, double x, double y,
                                                       double xpad, double ypad);
// A pip that flies off to one side, in somebody's colours.
void scr_bosscontroller_particle_hp(Sprite sprite, double frame, double x, double y, int direction, Sprite palette,
                                    int column, Sprite pattern = {});

// A card on its way to the player's pips
struct obj_hpeffect : Instance {
  KIND(obj_hpeffect, Instance)
};

// STAND-IN: the player's defeat, and his way back to the hub
struct obj_bossplayerdeath : Instance {
  KIND(obj_bossplayerdeath, Instance)
};

struct obj_vigilante_duelintro : Instance {
  KIND(obj_vigilante_duelintro, Instance)
};

// In fights and endings a level's score, combo and television stay away.
bool is_bossroom();
