// Reads room files: maps of the Tiled editor.

#include "engine/world/tiled.h"

#include <optional>

#include "engine/files.h"
#include "engine/world/tile_data.h"
#include "engine/world/world_inside.h"

static void (*build_terrain)(RoomData&) = nullptr;
void set_terrain(void (*build)(RoomData& room)) { build_terrain = build; }

namespace tiled {

// ---- XML ---------------------------------------------------------------------------------------

Document::Document(std::string name, std::string content) : file(std::move(name)), text(std::move(content)) {
  const pugi::xml_parse_result result = xml.load_buffer(text.data(), text.size());
  if (!result) fail(result.offset, result.description());
}
void Document::fail(std::ptrdiff_t offset, const std::string& what) const {
  auto end = text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, static_cast<std::ptrdiff_t>(text.size()));
  throw RoomError(file + ":" + std::to_string(1 + std::count(text.begin(), end, '\n')) + ": " + what);
}
void Document::fail(pugi::xml_node at, const std::string& what) const {
  pugi::xml_node object = at;
  while (object && object.name() != std::string_view("object")) object = object.parent();
  const std::string number = object.attribute("id").value();
  const bool must_name_object = !number.empty() && !what.starts_with("object ");
  fail(at.offset_debug(), must_name_object ? "object " + number + ": " + what : what);
}

std::string stem(std::string_view path) {
  path.remove_prefix(path.find_last_of("/\\") + 1);
  return std::string(path.substr(0, path.find('.')));
}
std::string class_of(pugi::xml_node node) {
  const char* name = node.attribute("class").value();
  return *name ? name : node.attribute("type").value();  // the name depends on Tiled's version
}

// ---- Tilesets and properties -------------------------------------------------------------------

void Map::add_tileset(pugi::xml_node node) {
  Tileset set{.first = static_cast<std::uint32_t>(get(node, "firstgid", 0)), .node = node};
  if (const std::string source = node.attribute("source").value(); !source.empty()) {
    const files::Path path = (files::Path(file).parent_path() / source).lexically_normal();
    const files::Path inside = path.lexically_relative(files::data("rooms").lexically_normal());
    if (inside.empty() || *inside.begin() == "..") fail(node, "the tileset has to lie in rooms/");
    files::Text read = files::read(path);
    if (read.found != files::Found::whole) fail(node, "there is no tileset " + source + " " + read.fault);
    set.file = std::make_unique<Document>(path.string(), std::move(read.text));
    set.node = set.file->xml.child("tileset");
  }
  set.name = set.node.attribute("name").value();
  if (!set.first || set.name.empty()) fail(node, "the tileset has no name or no first tile");
  if (!tilesets.empty() && tilesets.back().first >= set.first) fail(node, "the tilesets are out of order");
  tilesets.push_back(std::move(set));
}

const Tileset* Map::tileset_of(std::uint32_t tile) const {
  const Tileset* found = nullptr;
  for (const Tileset& set : tilesets)
    if (set.first <= tile) found = &set;
  return found;
}

// Notes the object that a property names, to check later that there is one. Returns its identity.
static Id note_named_object(Map& map, pugi::xml_node property, const FieldText& text) {
  int object = 0;
  read_field(text, object);
  if (!object) return {};
  map.named.emplace_back(object, property);
  return placed_id(map.room.name(), object);
}

void Map::read_properties(const Document& document, pugi::xml_node of, const Take& take) {
  for (pugi::xml_node property : of.child("properties").children("property")) {
    const std::string name = property.attribute("name").value(), type = property.attribute("type").value();
    const pugi::xml_attribute value = property.attribute("value");
    FieldText text{value ? value.value() : property.text().get(), {}};
    try {
      if (type == "class") throw RoomError("is a class with members, which no field here can be");
      if (type == "object") text.object = note_named_object(*this, property, text);
      if (!take(name, text)) throw RoomError("is unknown here");
    } catch (const RoomError& error) {
      document.fail(property, "\"" + name + "\": " + error.what());
    }
  }
}

// ---- The map and its layers --------------------------------------------------------------------

namespace {

constexpr int most_cells_a_side = 4096, most_cells = 1 << 20, most_layers = 64;
constexpr int deepest_group = 16;

class MapReader {
 public:
  MapReader(Room room, std::string file, std::string text) : map_(room, std::move(file), std::move(text)) {
    data_.room = room;
  }

  RoomData read() {
    const pugi::xml_node root = map_.xml.child("map");
    check(root);
    read_size_and_theme(root);
    for (pugi::xml_node set : root.children("tileset")) map_.add_tileset(set);
    read_layers(root, {}, 0);
    for (auto& [object, property] : map_.named)
      if (!map_.objects.contains(object))
        map_.fail(property, "names object " + std::to_string(object) + ", which is not there");
    order_layers();
    add_terrain();
    return std::move(data_);
  }

 private:
  void check(pugi::xml_node root) {
    if (!root) map_.fail(map_.xml, "is not a Tiled map");
    if (std::string_view(root.attribute("orientation").value()) != "orthogonal")
      map_.fail(root, "has to be orthogonal");
    if (map_.get(root, "infinite", false)) map_.fail(root, "has to have a fixed size");
    if (map_.get(root, "tilewidth", 0) != cell || map_.get(root, "tileheight", 0) != cell)
      map_.fail(root, "has to have tiles of 32 x 32");
  }

  void read_size_and_theme(pugi::xml_node root) {
    columns_ = map_.get(root, "width", 0);
    rows_ = map_.get(root, "height", 0);
    if (columns_ < 1 || rows_ < 1 || columns_ > most_cells_a_side || rows_ > most_cells_a_side ||
        columns_ * rows_ > most_cells)
      map_.fail(root, "cannot be " + std::to_string(columns_) + " x " + std::to_string(rows_) + " cells large");

    // The room may end within a cell: 540, the height of the screen, is no multiple of 32.
    data_.width = columns_ * cell;
    data_.height = rows_ * cell;
    const files::Path folder = files::Path(map_.file).parent_path();
    const bool in_subfolder = folder.parent_path().parent_path() == files::data("rooms");  // of a level's folder
    data_.theme = (in_subfolder ? folder.parent_path() : folder).filename().string();
    map_.read_properties(map_, root, [&](const std::string& name, const FieldText& text) {
      return set_named_field(name, text, NamedField("width", data_.width), NamedField("height", data_.height),
                             NamedField("theme", data_.theme));
    });
    if (data_.width < 1 || data_.height < 1 || data_.width > columns_ * cell || data_.height > rows_ * cell)
      map_.fail(root, "cannot be larger than its cells");
  }

  void read_layers(pugi::xml_node parent, const Group& around, int depth) {
    if (depth > deepest_group) map_.fail(parent, "there are too many groups in groups");
    for (pugi::xml_node node : parent.children()) {
      const std::string_view what = node.name();
      if (what != "layer" && what != "objectgroup" && what != "imagelayer" && what != "group") continue;
      const Group here{.x = around.x + map_.get(node, "offsetx", 0.0),
                       .y = around.y + map_.get(node, "offsety", 0.0),
                       .alpha = around.alpha * map_.get(node, "opacity", 1.0),
                       .visible = around.visible && map_.get(node, "visible", true)};
      if (what == "group") read_layers(node, here, depth + 1);
      else if (what == "objectgroup" && !holds_decorations(map_, node)) read_objects(node, here);
      else read_layer(node, here);
    }
  }

  void read_objects(pugi::xml_node layer, const Group& here) {
    if (!layers_behind_) layers_behind_ = static_cast<int>(data_.layers.size());  // all further ones lie in front
    for (pugi::xml_node object : layer.children("object")) {
      const bool is_note = object.child("text");  // for people
      if (!is_note) data_.placed.push_back(read_placed(map_, object, here));
    }
  }

  Layer layer_head(pugi::xml_node node, const Group& here) {
    Layer layer;
    layer.name = node.attribute("name").value();
    if (layer.name.empty()) map_.fail(node, "the layer has no name");
    if (data_.layers.size() == most_layers) map_.fail(node, "there are too many layers");
    layer.x = here.x;
    layer.y = here.y;
    layer.alpha = here.alpha;
    layer.visible = here.visible;
    if (node.attribute("tintcolor")) layer.tint = map_.get(node, "tintcolor", white);
    layer.depth = std::nan("");  // set by `order_layers`, unless the map says otherwise
    return layer;
  }

  void read_layer(pugi::xml_node node, const Group& here) {
    Layer layer = layer_head(node, here);
    const std::string_view what = node.name();
    if (what == "layer") read_tiles(node, layer);
    if (what == "objectgroup") read_decorations(node, layer);
    if (what == "imagelayer") read_picture(node, layer);
    map_.read_properties(map_, node, [&](const std::string& name, const FieldText& text) {
      return set_named_field(name, text, NamedField("depth", layer.depth), NamedField("hspeed", layer.hspeed),
                             NamedField("vspeed", layer.vspeed), NamedField("sprite", layer.sprite),
                             NamedField("frame", layer.frame), NamedField("frame_speed", layer.frame_speed),
                             NamedField("stretch", layer.stretch), NamedField("tileset", layer.tileset));
    });
    if (layer.name == "terrain") data_.terrain = std::move(layer);
    else data_.layers.push_back(std::move(layer));
  }

  void read_decorations(pugi::xml_node node, Layer& layer) {
    for (pugi::xml_node object : node.children("object")) layer.decorations.push_back(read_decoration(map_, object));
  }

  void read_tiles(pugi::xml_node node, Layer& layer) {
    layer.columns = map_.get(node, "width", 0);
    layer.rows = map_.get(node, "height", 0);
    if (layer.columns != columns_ || layer.rows != rows_) map_.fail(node, "the layer is not as large as the map");
    std::vector<std::uint32_t> numbers;
    try {
      numbers = tile_data(node.child("data"), static_cast<std::size_t>(columns_) * rows_);
    } catch (const RoomError& error) {
      map_.fail(node, "the layer \"" + layer.name + "\" " + error.what());
    }
    const Tileset* tileset = tileset_of(numbers, node, layer);
    if (tileset) layer.tileset = tileset->name;
    layer.tiles.reserve(numbers.size());
    for (std::uint32_t number : numbers) {
      const std::uint32_t tile = number & ~turn_bits;  // counted through all tilesets of the map
      const bool is_empty = tile == 0;
      layer.tiles.push_back(is_empty ? 0 : static_cast<int>(tile - tileset->first + 1) | turns_from_map(number));
    }
  }

  // The tileset to which all tiles of the layer belong, or nullptr if the layer is empty
  const Tileset* tileset_of(const std::vector<std::uint32_t>& numbers, pugi::xml_node node, const Layer& layer) {
    const Tileset* used = nullptr;
    for (std::uint32_t number : numbers) {
      const std::uint32_t tile = number & ~turn_bits;
      if (!tile) continue;
      const Tileset* set = map_.tileset_of(tile);
      if (!set) map_.fail(node, "the layer \"" + layer.name + "\" has a tile that belongs to no tileset");
      if (used && used != set) map_.fail(node, "the layer \"" + layer.name + "\" mixes two tilesets");
      used = set;
    }
    return used;
  }

  void read_picture(pugi::xml_node node, Layer& layer) {
    layer.repeat_x = map_.get(node, "repeatx", false);
    layer.repeat_y = map_.get(node, "repeaty", false);
    const std::string name = stem(node.child("image").attribute("source").value());
    layer.sprite = sprite_named(name);
    if (!layer.sprite && !name.empty()) map_.fail(node, "there is no sprite \"" + name + "\"");
  }

  // Gives a depth to the layers that have none. The last one behind the instances gets 100, the one before it 200. The
  // first one in front of the instances gets -100, the next one -200.
  void order_layers() {
    constexpr int gap = 100;
    const int count = static_cast<int>(data_.layers.size()), behind = layers_behind_.value_or(count);
    for (int i = 0; i < count; ++i) {
      const int usual_depth = i < behind ? (behind - i) * gap : (behind - i - 1) * gap;
      Layer& layer = data_.layers[i];
      if (std::isnan(layer.depth)) layer.depth = usual_depth;
    }
  }

  void add_terrain() {
    if (!build_terrain || data_.terrain.tiles.empty()) return;
    try {
      build_terrain(data_);
    } catch (const RoomError& error) {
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

std::shared_ptr<const RoomData> parse_room(Room room, const std::string& text, const std::string& file) {
  return std::make_shared<const RoomData>(tiled::MapReader(room, file, text).read());
}
