#pragma once
// Makes secret blocks and hidden places look like the ground around them.

#include <optional>

#include "rooms/terrain.h"

// The tiles of a room, in which secret blocks look like ground
struct CoveredGround {
  GroundTiles ground;
  std::optional<GroundTiles> covers;  // of its hidden places, if it has any
};
CoveredGround cover_secrets(const RoomData& room, const TerrainText& terrain);

// The ragged edges that the ground around secret blocks shows once the blocks have gone.
std::vector<Placed> edges_around_secrets(const RoomData& room, const TerrainText& terrain);
