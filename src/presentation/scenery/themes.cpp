#include "presentation/scenery/themes.h"

#include <algorithm>
#include <sstream>

#include "engine/files.h"
#include "frame/utilities.h"
#include "presentation/scenery/layer_names.h"

static Layer layer_of_line(std::string name, std::istream& words) {
  Layer layer{.name = std::move(name)};
  if (!motion_of(layer.name)) throw RoomError("there is no layer named " + layer.name);
  std::string word;
  if (!(words >> word)) throw RoomError(layer.name + " has no picture");
  const bool has_picture = word != "-";
  if (has_picture) read_field({word}, layer.sprite);
  while (words >> word) {
    const std::size_t equals = word.find('=');
    const bool is_known = set_named_field(
        word.substr(0, equals), {word.substr(equals + 1)}, NamedField("hspeed", layer.hspeed),
        NamedField("vspeed", layer.vspeed), NamedField("frame_speed", layer.frame_speed),
        NamedField("alpha", layer.alpha), NamedField("tint", layer.tint), NamedField("visible", layer.visible));
    if (!is_known) throw RoomError("a layer has no field " + word);
  }
  return layer;
}

static void read_line(Theme& theme, const std::string& line) {
  std::istringstream words(line);
  std::string name;
  if (!(words >> name) || name.starts_with(';')) return;
  const bool for_escape = name == "escape";
  if (for_escape) words >> name;
  const bool is_listed = std::ranges::count(theme.layers, name, &Layer::name) > 0;
  if (for_escape && !is_listed) throw RoomError(name + " is not a layer of this theme");
  if (!for_escape && is_listed) throw RoomError(name + " is listed twice");
  std::vector<Layer>& list = for_escape ? theme.escape : theme.layers;
  list.push_back(layer_of_line(name, words));
}

Theme read_theme(const std::string& text, const std::string& file) {
  Theme theme;
  std::istringstream lines(text);
  std::string line;
  for (int number = 1; std::getline(lines, line); ++number) {
    try {
      read_line(theme, line);
    } catch (const RoomError& error) {
      throw RoomError(concat(file, ", line ", number, ": ", error.what()));
    }
  }
  return theme;
}

// A theme without a file, such as "alley": its layers are all pictures that are named for it, here bg_alley_1 to _3.
static Theme theme_by_names(const std::string& name) {
  Theme theme;
  const std::string prefix = "bg_" + name + "_";
  for (const Sprite sprite : all_sprites()) {
    const std::string_view picture = sprite->name;
    if (!picture.starts_with(prefix)) continue;
    const std::string layer = concat("Backgrounds_", picture.substr(prefix.size()));
    if (motion_of(layer)) theme.layers.push_back({.name = layer, .sprite = sprite});
  }
  auto is_sky = [](const Layer& layer) { return layer.name.starts_with("Backgrounds_still"); };
  std::stable_partition(theme.layers.begin(), theme.layers.end(), is_sky);
  theme.escape = theme.layers;
  for (Layer& layer : theme.escape) layer.tint = escape_red;
  return theme;
}

// Searches the folders of all levels, as a room may use the theme of another level.
Theme theme_of(const RoomData& room) {
  std::error_code no_rooms;
  for (const auto& level : std::filesystem::directory_iterator(files::data("rooms"), no_rooms)) {
    const files::Path path = level.path() / (room.theme + ".theme");
    const files::Text file = files::read(path);
    if (file.found == files::Found::whole) return read_theme(file.text, path);
  }
  return theme_by_names(room.theme);
}

// The depth of a background that only the map has. It lies in front of the theme's layers, the nearest of which has a
// depth of 1: a depth of 0 in the map becomes 0.5, and larger ones come ever closer to 1, so that their order stays.
static double depth_before_theme(double depth) { return 1 - 1 / (2 + std::max(depth, 0.0)); }

void lay_backgrounds(RoomData& room) {
  std::vector<Layer> layers = theme_of(room).layers;
  if (layers.empty()) return;
  double depth = static_cast<double>(layers.size());  // of the farthest layer, which is the first
  for (Layer& layer : layers) {
    const auto own = std::ranges::find(room.layers, layer.name, &Layer::name);
    if (own != room.layers.end()) {  // the map's layer takes the place of the theme's
      layer = std::move(*own);
      room.layers.erase(own);
    }
    layer.depth = depth;
    --depth;
  }
  for (Layer& own : room.layers)
    if (own.name.starts_with("Backgrounds_")) own.depth = depth_before_theme(own.depth);
  room.layers.insert(room.layers.begin(), layers.begin(), layers.end());
}
