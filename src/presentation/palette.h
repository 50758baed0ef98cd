#pragma once
// Clothes: a column of a figure's palette, which recolours it, and a pattern on the cloth. Also the pictures that the
// character who is played has in place of the chef's.
//
//   draw::sprite(sprite, frame, x, y, {.effect = clothes_of(player)});
//   draw::sprite(in_his_looks(spr_pause_cursor), 0, x, y);

#include <string_view>

#include "engine/draw.h"

// What a player or an enemy wears at this moment. Plain for everybody else.
draw::Effect clothes_of(const Instance& wearer);

// A column that the palette does not have is drawn as the standard clothes. The pattern moves by itself.
draw::Effect clothes(Sprite palette, int column, Sprite pattern = {});
inline constexpr int patterned_clothes = 12;  // the column of a player's palette whose cloth shows a pattern

// The pattern of this name in the save; none for "none" and unknown names.
Sprite scr_get_texture_palette(std::string_view name);

// ---- The character who is played ---------------------------------------------------------------

Sprite chefs_palette();  // of the chef or the prankster, whoever is played; never the rider's

// The character's version of a picture. Its name ends with "N" for the prankster and with "R" for the rider. Without
// such a version, the picture itself.
Sprite in_his_looks(Sprite picture);
