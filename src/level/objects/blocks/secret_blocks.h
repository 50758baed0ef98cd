#pragma once
// Walls with something behind them.

#include <string>
#include <vector>

#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/cutoffs.h"

// What a room may set for a wall before a secret. Tiles of the ground hide the wall, and disappear when it breaks.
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
