/*
 * Checks that moving a layer of a room leaves the depths of all layers distinct and other than 0,
 * on small lists whose depths after the move are written out.
 */
#include <gtest/gtest.h>

#include "devtools/editor/level.h"

TEST(EditorLayers, KeepTheirDepthsApartWhenOneMoves) {
  const struct {
    const char* what;
    std::vector<int> depths;  // never 0, where the objects lie
    int moved;                // the place of the layer that moves
    void (RoomLayer::*move)(std::vector<RoomLayer>&);
    std::vector<int> depths_after;
  } cases[] = {
      {.what = "changes places with the next one",
       .depths = {1, 2, 3}, .moved = 1, .move = &RoomLayer::move_up, .depths_after = {2, 1, 3}},
      {.what = "leaves a gap behind all others",
       .depths = {1, 2, 3}, .moved = 2, .move = &RoomLayer::move_down, .depths_after = {1, 2, 4}},
      {.what = "passes the objects, and the others follow",
       .depths = {1, 2, 3}, .moved = 0, .move = &RoomLayer::move_up, .depths_after = {-1, 1, 2}},
      {.what = "passes the objects on the way back",
       .depths = {-1, 1, 2, -2}, .moved = 0, .move = &RoomLayer::move_down, .depths_after = {1, 2, 3, -1}},
  };
  // In the last case -1 moves back past the objects to 1. The layers at 1 and 2 make room and
  // become 2 and 3, and -2 closes up to -1.
  for (const auto& one : cases) {
    std::vector<RoomLayer> layers;
    for (const int depth : one.depths) layers.push_back({.depth = depth});
    (layers[one.moved].*one.move)(layers);
    std::vector<int> after;
    for (const RoomLayer& layer : layers) after.push_back(layer.depth);
    EXPECT_EQ(after, one.depths_after) << one.what;
  }
}
