#pragma once
// Clothes: how a figure is recoloured by a column of its palette, and which pattern lies on the cloth.
//
//   draw::sprite(sprite, frame, x, y, {.effect = clothes_of(player)});

#include <string_view>

#include "engine/draw.h"

// The pattern of this name in the save; none for "none" and unknown names.
Sprite scr_get_texture_palette(std::string_view name);

// A column that the palette does not have is drawn as the standard clothes. The pattern moves by itself.
draw::Effect clothes(Sprite palette, int column, Sprite pattern = {});

inline constexpr int patterned_clothes = 12;  // the column of a player's palette whose cloth shows a pattern

// What a player or an enemy wears at this moment. Plain for everybody else.
draw::Effect clothes_of(const Instance& wearer);

Sprite chefs_palette();  // that of the chef or the prankster, whoever is played; never the rider's

// The version of a picture for the character who is played. Its name ends with "N" for the prankster and with "R" for
// the rider. Without such a version, the picture itself.
Sprite in_his_looks(Sprite picture);
