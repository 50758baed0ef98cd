// The layers of the current room.

#include "engine/room.h"

static std::vector<Layer> layers;
std::vector<Layer>& all_layers() { return layers; }

int Layer::tile(int column, int row) const {
  if (column < 0 || row < 0 || column >= columns || row >= rows) return 0;
  return tiles[static_cast<std::size_t>(row) * columns + column];
}
void Layer::set_tile(int column, int row, int tile) {
  if (column < 0 || row < 0 || column >= columns || row >= rows) return;
  tiles[static_cast<std::size_t>(row) * columns + column] = tile;
}
Layer* layer_named(std::string_view name) {
  for (Layer& layer : layers)
    if (layer.name == name) return &layer;
  return nullptr;
}
Layer& layer(std::string_view name) {
  static Layer nowhere;
  if (Layer* found = layer_named(name)) return *found;
  nowhere = {};
  return nowhere;
}
Layer& add_layer(Layer layer) { return layers.emplace_back(std::move(layer)); }
void move_layers() {
  for (Layer& layer : layers) {
    layer.x += layer.hspeed;
    layer.y += layer.vspeed;
    layer.frame += layer.frame_speed;
  }
}
