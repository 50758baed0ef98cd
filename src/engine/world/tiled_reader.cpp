// Reads a Tiled map as a room: its size, its layers and what stands in it.

#include <cmath>
#include <optional>

#include "engine/files.h"
#include "engine/world/tiled.h"

// While this is unset, `add_terrain` leaves the room as the map describes it.
static void (*build_terrain)(RoomData&) = nullptr;
void set_terrain(void (*build)(RoomData& room)) { build_terrain = build; }

namespace tiled {
namespace {

bool is_within(int size, int most) { return size >= 1 && size <= most; }

// The folder of a level, whose maps lie in rooms/<level>/ or in a folder of that
std::string level_folder(const files::Path& map) {
  // Both rooms/cave/a.tmx and rooms/cave/extra/a.tmx give "cave": in the second, the parent of
  // `around` is rooms/. Deeper folders give the name of the innermost one.
  const files::Path folder = map.parent_path(), around = folder.parent_path();
  const bool is_subfolder = around.parent_path() == files::data("rooms");
  return (is_subfolder ? around : folder).filename().string();
}

// Reads one map, once: `read` moves the finished data out. The Map looks up tilesets and object
// numbers, while `data_` grows layer by layer.
class MapReader {
 public:
  MapReader(Room room, std::string file, std::string text)
      : map_(room, std::move(file), std::move(text)), data_{.room = room} {}

  // The order matters. Layers are compared with the size in cells and look up their tilesets, so
  // both come first. Named objects and missing depths need all layers to be read. The terrain
  // comes last, so its builder sees the complete room, and layers that it adds get no depth from
  // here.
  RoomData read() {
    const pugi::xml_node root = map_.xml.child("map");
    check_form(root);
    read_size_in_cells(root);
    read_size_and_theme(root);
    for (pugi::xml_node set : root.children("tileset")) map_.add_tileset(set);
    read_layers(root, {}, 0);
    map_.check_named_objects();
    set_missing_depths();
    add_terrain();
    return std::move(data_);
  }

 private:
  void check_form(pugi::xml_node root) {
    if (!root) map_.fail(map_.xml, "is not a Tiled map");
    if (std::string_view(root.attribute("orientation").value()) != "orthogonal")
      map_.fail(root, "has to be orthogonal");
    if (map_.get(root, "infinite", false)) map_.fail(root, "has to have a fixed size");
    if (map_.get(root, "tilewidth", 0) != cell || map_.get(root, "tileheight", 0) != cell)
      map_.fail(root, "has to have tiles of 32 x 32");
  }

  void read_size_in_cells(pugi::xml_node root) {
    // Each side is checked before the product, which therefore cannot overflow: 4096 x 4096 is
    // about 16.8 million. 1024 x 1024 is just allowed, and so is 4096 x 256.
    constexpr int most_a_side = 4096, most = 1 << 20;
    columns_ = map_.get(root, "width", 0);
    rows_ = map_.get(root, "height", 0);
    if (!is_within(columns_, most_a_side) || !is_within(rows_, most_a_side) || columns_ * rows_ > most)
      map_.fail(root, "cannot be " + std::to_string(columns_) + " x " + std::to_string(rows_) + " cells large");
  }

  // A room may end within its last cells. One of 17 rows is as high as the screen, so that the view rests in it.
  void read_size_and_theme(pugi::xml_node root) {
    const int whole_width = columns_ * cell, whole_height = rows_ * cell;
    // Rounds up, so a last row that the screen shows only in part counts as a whole one.
    constexpr int rows_of_a_screen = (screen_height + cell - 1) / cell;
    data_.width = whole_width;
    data_.height = rows_ == rows_of_a_screen ? screen_height : whole_height;
    data_.theme = level_folder(map_.file);
    // The properties replace the values set above, so the limits are checked only after them.
    map_.read_properties(map_, root, [&](const std::string& name, const FieldText& text) {
      return set_named_field(name, text, NamedField("width", data_.width), NamedField("height", data_.height),
                             NamedField("theme", data_.theme));
    });
    if (!is_within(data_.width, whole_width) || !is_within(data_.height, whole_height))
      map_.fail(root, "cannot be larger than its cells");
  }

  void read_layers(pugi::xml_node parent, const Group& around, int nesting) {
    // Bounds the recursion. The map itself has nesting 0, so 16 groups within each other pass and
    // a 17th fails.
    constexpr int deepest = 16;
    if (nesting > deepest) map_.fail(parent, "there are too many groups in groups");
    for (pugi::xml_node node : parent.children()) {
      const std::string_view what = node.name();
      if (what != "layer" && what != "objectgroup" && what != "imagelayer" && what != "group") continue;
      // An opacity of 0.5 in a group of 0.5 gives 0.25, and a hidden group hides the layers in it
      // whatever they say themselves.
      const Group here{.x = around.x + map_.get(node, "offsetx", 0.0),
                       .y = around.y + map_.get(node, "offsety", 0.0),
                       .alpha = around.alpha * map_.get(node, "opacity", 1.0),
                       .visible = around.visible && map_.get(node, "visible", true)};
      // A group has no entry of its own in the room; its layers join the same flat list in the
      // map's order. An object layer without objects counts as one of instances, and so still sets
      // `layers_behind_`.
      if (what == "group") read_layers(node, here, nesting + 1);
      else if (what == "objectgroup" && !holds_decorations(map_, node)) read_objects(node, here);
      else read_layer(node, here);
    }
  }

  void read_objects(pugi::xml_node layer, const Group& here) {
    // Only the first layer of instances sets this. Later ones do not move the border between
    // behind and in front.
    if (!layers_behind_) layers_behind_ = static_cast<int>(data_.layers.size());  // all further ones lie in front
    for (pugi::xml_node object : layer.children("object")) {
      // A note's number is not registered, so a property that names a note fails in
      // `check_named_objects`.
      const bool is_note = object.child("text");  // for people
      if (!is_note) data_.placed.push_back(read_placed(map_, object, here));
    }
  }

  void read_layer(pugi::xml_node node, const Group& here) {
    Layer layer = layer_head(node, here);
    const std::string_view what = node.name();
    if (what == "layer") read_tiles(node, layer);
    if (what == "imagelayer") read_picture(node, layer);
    // The places of decorations are relative to their layer: `read_decoration` adds no group
    // offset, as `layer.x` and `layer.y` already hold it.
    for (pugi::xml_node object : node.children("object")) layer.decorations.push_back(read_decoration(map_, object));
    // Comes after tiles and picture, so a property can replace the sprite or tileset found there.
    map_.read_properties(map_, node, [&](const std::string& name, const FieldText& text) {
      return set_named_field(name, text, NamedField("depth", layer.depth), NamedField("hspeed", layer.hspeed),
                             NamedField("vspeed", layer.vspeed), NamedField("sprite", layer.sprite),
                             NamedField("frame", layer.frame), NamedField("frame_speed", layer.frame_speed),
                             NamedField("stretch", layer.stretch), NamedField("tileset", layer.tileset));
    });
    // The terrain stays out of the list, so it neither counts for `layers_behind_` nor takes a
    // step in `set_missing_depths`.
    if (layer.name == "terrain") data_.terrain = std::move(layer);
    else data_.layers.push_back(std::move(layer));
  }

  Layer layer_head(pugi::xml_node node, const Group& here) {
    constexpr std::size_t most_layers = 64;
    const std::string name = node.attribute("name").value();
    if (name.empty()) map_.fail(node, "the layer has no name");
    // Checked before the layer is added, so 64 fit.
    if (data_.layers.size() == most_layers) map_.fail(node, "there are too many layers");
    return {.name = name,
            .depth = std::nan(""),  // set by `set_missing_depths`, unless the map says otherwise
            .x = here.x, .y = here.y, .alpha = here.alpha, .visible = here.visible,
            .tint = map_.get(node, "tintcolor", white)};
  }

  void read_tiles(pugi::xml_node node, Layer& layer) {
    layer.columns = map_.get(node, "width", 0);
    layer.rows = map_.get(node, "height", 0);
    if (layer.columns != columns_ || layer.rows != rows_) map_.fail(node, "the layer is not as large as the map");
    try {
      const auto numbers = read_tile_data(node.child("data"), static_cast<std::size_t>(columns_) * rows_);
      const Tileset* tileset = only_tileset(numbers);
      if (tileset) layer.tileset = tileset->name;
      // A layer counts from 1 within its tileset: with a first number of 101, the map's 105
      // becomes 5.
      const std::uint32_t first = tileset ? tileset->first : 1;  // without a tileset, all cells are empty
      layer.tiles.reserve(numbers.size());
      for (std::uint32_t number : numbers) layer.tiles.push_back(tile_from_map(number, first));
    } catch (const RoomError& error) {
      // Completes the complaint to, for example: the layer "floor" mixes two tilesets.
      map_.fail(node, "the layer \"" + layer.name + "\" " + error.what());
    }
  }

  // The tileset to which all of these tiles belong, or nullptr if all cells are empty. Throws a RoomError.
  const Tileset* only_tileset(const std::vector<std::uint32_t>& numbers) {
    const Tileset* used = nullptr;
    for (std::uint32_t number : numbers) {
      const std::uint32_t tile = without_turns(number);
      if (!tile) continue;
      const Tileset* set = map_.tileset_of(tile);
      if (!set) throw RoomError("has a tile that belongs to no tileset");
      // Comparing pointers is enough, because no tileset is added once the layers are being read.
      if (used && used != set) throw RoomError("mixes two tilesets");
      used = set;
    }
    return used;
  }

  void read_picture(pugi::xml_node node, Layer& layer) {
    layer.repeat_x = map_.get(node, "repeatx", false);
    layer.repeat_y = map_.get(node, "repeaty", false);
    const std::string name = stem(node.child("image").attribute("source").value());
    layer.sprite = sprite_named(name);
    // An image layer without an image passes, since its sprite may still come from a property.
    if (!layer.sprite && !name.empty()) map_.fail(node, "there is no sprite \"" + name + "\"");
  }

  // The last layer behind the instances gets 100, the one before it 200. The first one in front of the instances gets
  // -100, the next one -200.
  void set_missing_depths() {
    constexpr int gap = 100;
    // With two of three layers behind the instances, this starts at 200 and gives 200, 100 and,
    // skipping 0, -100. Without instances, all three lie behind: 300, 200, 100.
    int depth = layers_behind_.value_or(static_cast<int>(data_.layers.size())) * gap;
    for (Layer& layer : data_.layers) {
      if (depth == 0) depth -= gap;  // 0 is the depth of the instances
      if (std::isnan(layer.depth)) layer.depth = depth;
      // Also steps past a layer with a depth of its own, so that the others keep the depths of
      // their positions.
      depth -= gap;
    }
  }

  void add_terrain() {
    if (!build_terrain || data_.terrain.tiles.empty()) return;
    try {
      build_terrain(data_);
    } catch (const RoomError& error) {
      // The builder knows no node of the map, so only the file can be named here.
      throw RoomError(map_.file + ": " + error.what());
    }
  }

  Map map_;
  RoomData data_;
  int columns_ = 0, rows_ = 0;
  std::optional<int> layers_behind_;  // number of layers behind the instances; unset: no instance yet
};

}  // namespace
}  // namespace tiled

// `file` does more than name the map in complaints: the level's folder and the paths of tilesets
// are worked out from it. Throws a RoomError if the map cannot be read as a room.
std::shared_ptr<const RoomData> parse_room(Room room, const std::string& text, const std::string& file) {
  return std::make_shared<const RoomData>(tiled::MapReader(room, file, text).read());
}
