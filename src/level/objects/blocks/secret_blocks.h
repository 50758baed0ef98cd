#pragma once
// Walls with something behind them, and the ragged edges that the ground shows once they are open.

#include "level/objects/blocks/blocks.h"

extern const std::vector<std::string> ground_layers;  // the layers whose tiles may cover a secret wall

// What a room may say of a secret wall. It is hidden under the ground's tiles, which disappear when it breaks.
struct SecretWall {
  Sprite particlespr;                                    // picture of its pieces; unset: the kind's usual one
  std::vector<std::string> targettiles = ground_layers;  // the layers from which its tiles are cleared
};

struct SecretBlock : obj_destructibles, SecretWall {
  KIND(SecretBlock, obj_destructibles)
  FIELDS(particlespr, targettiles)
  Sprite crumbs(Sprite usual) const override { return particlespr ? particlespr : usual; }
  void clear_away() override;
};
struct obj_secretblock : SecretBlock {
  KIND(obj_secretblock, SecretBlock)
  obj_secretblock();
};
struct obj_secretbigblock : SecretBlock {
  KIND(obj_secretbigblock, SecretBlock)
  obj_secretbigblock();
  void room_start() override;  // also hides the enemies under it
};
void crumble_secrets_into(Sprite debris);  // sets the pieces of every obj_secretbigblock of the room

// A secret block that stands again at every visit.
struct obj_secretdestroyable : obj_destructibles {
  KIND(obj_secretdestroyable, obj_destructibles)
  obj_secretdestroyable();
  void destroyed() override;
};

// ---- The ground around them --------------------------------------------------------------------

// Marks a cell beside a secret block. Its tiles disappear when that block breaks.
struct obj_tiledestroy : Instance {
  KIND(obj_tiledestroy, Instance)
  obj_tiledestroy();
  void destroyed() override;
};

// The ragged edge of a wall. It is hidden until the block beside it breaks.
struct obj_cutoff : Instance {
  KIND(obj_cutoff, Instance)
  obj_cutoff();
};
struct obj_cutoffsmall : obj_cutoff {
  KIND(obj_cutoffsmall, obj_cutoff)
  obj_cutoffsmall();
  void create() override;
};

double scr_cutoff_get_angle(const obj_cutoff& edge);  // the direction it faces, 0 to 360 degrees
// Opens the wall where a block was: shows the edges, and clears the tiles of the block and of the markers beside it.
void open_wall(const Instance& block, const std::vector<std::string>& tiles);
