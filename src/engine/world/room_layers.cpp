// The layers of the current room.

#include <algorithm>
#include <optional>

#include "engine/room.h"

static std::vector<Layer> layers;
std::vector<Layer>& all_layers() { return layers; }

// The place of a cell in `tiles`. None: it lies outside the layer.
static std::optional<std::size_t> place_in(const Layer& layer, int column, int row) {
  const bool is_inside = column >= 0 && column < layer.columns && row >= 0 && row < layer.rows;
  return is_inside ? std::optional(static_cast<std::size_t>(row) * layer.columns + column) : std::nullopt;
}
int Layer::tile(int column, int row) const {
  const auto place = place_in(*this, column, row);
  return place ? tiles[*place] : 0;
}
void Layer::set_tile(int column, int row, int tile) {
  if (const auto place = place_in(*this, column, row)) tiles[*place] = tile;
}

Layer* layer_named(std::string_view name) {
  const auto found = std::ranges::find(layers, name, &Layer::name);
  return found == layers.end() ? nullptr : &*found;
}
Layer& layer(std::string_view name) {
  static Layer nowhere;  // takes the changes that are to have no effect
  if (Layer* found = layer_named(name)) return *found;
  return nowhere = {};
}
Layer& add_layer(Layer layer) { return layers.emplace_back(std::move(layer)); }
void move_layers() {
  for (Layer& layer : layers) {
    layer.x += layer.hspeed;
    layer.y += layer.vspeed;
    layer.frame += layer.frame_speed;
  }
}
