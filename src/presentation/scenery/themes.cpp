#include "presentation/scenery/themes.h"

#include <algorithm>
#include <sstream>

#include "engine/files.h"
#include "frame/utilities.h"
#include "presentation/scenery/backgrounds.h"

static Layer layer_of_line(std::string name, std::istream& words) {
  Layer layer{.name = std::move(name)};
  if (!is_moved_layer(layer.name)) throw RoomError("there is no layer named " + layer.name);
  std::string word;
  if (!(words >> word)) throw RoomError(layer.name + " has no picture");
  if (word != "-") read_field({word}, layer.sprite);
  while (words >> word) {
    const std::size_t equals = word.find('=');
    if (!set_one_of("hspeed, vspeed, frame_speed, alpha, tint, visible", word.substr(0, equals),
                    {word.substr(equals + 1)}, layer.hspeed, layer.vspeed, layer.frame_speed, layer.alpha, layer.tint,
                    layer.visible))
      throw RoomError("a layer has no field " + word);
  }
  return layer;
}

Theme read_theme(const std::string& text, const std::string& file) {
  Theme theme;
  std::istringstream lines(text);
  int number = 0;
  for (std::string line, name; ++number, std::getline(lines, line);) try {
      std::istringstream words(line);
      if (!(words >> name) || name.starts_with(';')) continue;
      const bool escape = name == "escape" && words >> name;
      if (escape != (std::ranges::count(theme.layers, name, &Layer::name) > 0))
        throw RoomError(name + (escape ? " is not a layer of this theme" : " is listed twice"));
      (escape ? theme.escape : theme.layers).push_back(layer_of_line(name, words));
    } catch (const RoomError& error) {
      throw RoomError(concat(file, ", line ", number, ": ", error.what()));
    }
  return theme;
}

static Theme theme_by_names(const std::string& name) {
  Theme theme;
  const std::string prefix = "bg_" + name + "_";
  for (const Sprite sprite : all_sprites()) {
    if (!std::string_view(sprite->name).starts_with(prefix)) continue;
    const std::string layer = concat("Backgrounds_", sprite->name + prefix.size());
    if (is_moved_layer(layer)) theme.layers.push_back({.name = layer, .sprite = sprite});
  }
  auto is_far = [](const Layer& layer) { return layer.name.starts_with("Backgrounds_still"); };
  std::stable_partition(theme.layers.begin(), theme.layers.end(), is_far);
  theme.escape = theme.layers;
  for (Layer& layer : theme.escape) layer.tint = escape_red;
  return theme;
}

Theme theme_of(const RoomData& room) {
  std::error_code no_rooms;
  for (const auto& level : std::filesystem::directory_iterator(files::data("rooms"), no_rooms)) {
    const files::Path file = level.path() / (room.theme + ".theme");
    if (const files::Text text = files::read(file); text.found == files::Found::whole)
      return read_theme(text.text, file);
  }
  return theme_by_names(room.theme);
}

void lay_backgrounds(RoomData& room) {
  std::vector<Layer> layers = theme_of(room).layers;
  for (Layer& layer : layers) {
    const double depth = static_cast<double>(&layers.back() - &layer + 1);
    if (const auto own = std::ranges::find(room.layers, layer.name, &Layer::name); own != room.layers.end()) {
      layer = std::move(*own);
      room.layers.erase(own);
    }
    layer.depth = depth;
  }
  // The map's other backgrounds lie in front of all these layers.
  for (Layer& own : room.layers)
    if (own.name.starts_with("Backgrounds_") && !layers.empty()) own.depth = 1 - 1 / (2 + std::max(own.depth, 0.0));
  room.layers.insert(room.layers.begin(), layers.begin(), layers.end());
}
