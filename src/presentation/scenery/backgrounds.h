#pragma once
// The layers of a room. A layer's name sets its depth and how it moves with the view: far layers follow the view,
// near ones run past it. layer_names.cpp lists these names. Layers whose names begin with "Pizza time" show only during
// pizza time, those that begin with "Calm" only at other times.

#include <cstddef>
#include <vector>

#include "engine/room.h"

inline constexpr double behind_it_all = 300;  // added to the depth of all backgrounds, which keep their order

struct LayerMotion;  // how the layers of one name move, see layer_names.h

// Moves a room's layers with the view, and shows those that belong to the moment.
struct obj_parrallax : Instance {
  KIND(obj_parrallax, Instance)
  void create() override;
  void room_start() override;
  void step() override;

 private:
  struct Moved {
    std::size_t layer;  // its place among the room's layers
    const LayerMotion* motion;
    double x, y;        // where it lay when the room began, plus its drift since then
  };
  void find_moved_layers();
  std::vector<Moved> moved;
  bool escaping = false;  // the layers look as they do in pizza time
};

void show_tiles(bool shown);  // shows or hides all layers of tiles
