#pragma once
// Layers have their depth and their movement by their name: what is far away follows the view, what is
// near runs past it. The names stand in backgrounds.cpp, with the share of the view's way that each goes.
// Layers whose names begin with "Pizza time" show only then, and those that begin with "Calm" only before.

#include <string>
#include <vector>

#include "engine/room.h"

inline constexpr double behind_it_all = 300;  // the depth at which the backgrounds begin, in their own order

struct LayerWay;  // a row of that list

struct obj_parrallax : Instance {
  KIND(obj_parrallax, Instance)
  void create() override;
  void room_start() override;
  void step() override;

 private:
  struct Moved {
    std::size_t layer;  // its place among the room's layers
    const LayerWay* way;
    double x, y;        // where it lay when the room began, and what it has drifted since
  };
  std::vector<Moved> moved_;
  bool escaping_ = false;  // the layers are those of pizza time
};

bool is_moved_layer(std::string_view name);  // it stands in that list
void show_tiles(bool shown);  // for a look at what lies behind them

// Pictures that run over a background layer, each at its own pace and repeated as the layer is.
struct background_chunk {
  Sprite sprite;
  double x = 0, y = 0;
  double speed = 0.35;  // of its animation
};
void read_field(const FieldText& text, background_chunk& chunk);  // "spr_gears 0 0 0.35"; the numbers may be missing

struct obj_backgroundreplace : Instance {
  KIND(obj_backgroundreplace, Instance)
  FIELDS(background_name, chunks)
  std::string background_name;
  std::vector<background_chunk> chunks;
  void room_start() override;
  void step() override;

 private:
  std::size_t first_ = 0;  // the place of the first chunk's layer
};
