#pragma once
// What stops the player in a move that breaks some blocks.

#include <initializer_list>

struct obj_player;

// The blocks that can give way to a move. `rat` is a heap of rats, and `tumbling_rat` one that is set up like pins.
enum class Gives { breakable, rat, tumbling_rat, metal, hot_metal, pillar, ice, breakable_ice, tnt };

// Whether the player would touch one of these blocks if he were moved by `dx` and `dy`. Each move names the blocks that
// it is about to break. A block that cannot be broken from the side of the player does not count.
bool gives_way(const obj_player& player, double dx, double dy, std::initializer_list<Gives> blocks);

// Whether a wall would stop the player `dx` further on, and none of the exceptions is there. The back of a slope
// counts as a wall, but no slope or step that he can walk up.
//   if (meets_wall(player, player.xscale, {Gives::breakable, Gives::rat})) ...
bool meets_wall(const obj_player& player, double dx, std::initializer_list<Gives> except = {});
