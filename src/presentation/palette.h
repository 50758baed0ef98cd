#pragma once
// Clothes: whom `draw` recolours through which column, and what pattern lies on the cloth.
//
//   draw::sprite(sprite, frame, x, y, {.effect = clothes_of(player)});

#include <string_view>

#include "engine/draw.h"

struct obj_player;

// The pattern by its name in the save; "none" and unknown names have none.
Sprite scr_get_texture_palette(std::string_view name);

// A column beyond the sheet is drawn as column 1. The pattern moves by itself.
draw::Effect clothes(Sprite palette, int column, Sprite pattern = {});

// The pattern that the player wears. A parked second player has none.
Sprite pattern_of(const obj_player& player);

// What a player or an enemy wears at this moment. Plain for everybody else.
draw::Effect clothes_of(const Instance& wearer);

Sprite chefs_palette();  // of whoever is played, where he is on foot

// The picture of whoever is played, where he has one of his own: its name ends with an "N" for the prankster, with an
// "R" for the rider.
Sprite in_his_looks(Sprite picture);
