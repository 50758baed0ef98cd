#pragma once
// Inlays: pictures of things that are walled deep into the ground, such as a sock or a dinosaur.

#include "rooms/terrain.h"

// Places some of the sprites "spr_inlay_..." where the room's ground is thick enough: far from each other, and from the
// decorations that the room already has in front of its ground.
void lay_inlays(RoomData& room, const TerrainText& terrain);
