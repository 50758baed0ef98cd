// Room files: maps of the Tiled editor.

#include <pugixml.hpp>

#include <cstring>
#include <set>

#include "engine/files.h"
#include "engine/room.h"
#include "engine/world/tile_data.h"
#include "engine/world/world_inside.h"

namespace {

constexpr int most_cells_a_side = 4096, most_cells = 1 << 20, most_layers = 64;
constexpr int most_objects = 1 << 23;  // higher numbers are for pieces of terrain
constexpr int deepest_group = 16;
constexpr double furthest = 1e6;  // pixels from the room's corner

// Tiled keeps the turns of a tile in the upper four bits of its number, each one bit higher than in `tile_turns`.
constexpr std::uint32_t turn_bits = 0xF0000000;
int turns_from_map(std::uint32_t number) { return static_cast<int>(number >> 1) & tile_turns; }
std::uint32_t turns_for_map(int tile) { return static_cast<std::uint32_t>(tile & tile_turns) << 1; }

// ---- Reading XML with a place for every complaint ----------------------------------------------

struct Document {
  std::string file, text;
  pugi::xml_document xml;

  Document(std::string name, std::string content) : file(std::move(name)), text(std::move(content)) {
    pugi::xml_parse_result result = xml.load_buffer(text.data(), text.size());
    if (!result) fail(result.offset, result.description());
  }
  [[noreturn]] void fail(std::ptrdiff_t offset, const std::string& what) const {
    auto end = text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, static_cast<std::ptrdiff_t>(text.size()));
    throw RoomError(file + ":" + std::to_string(1 + std::count(text.begin(), end, '\n')) + ": " + what);
  }
  [[noreturn]] void fail(pugi::xml_node at, const std::string& what) const {
    pugi::xml_node object = at;
    while (object && object.name() != std::string_view("object")) object = object.parent();
    const std::string number = object.attribute("id").value();
    const bool lacks_its_name = !number.empty() && !what.starts_with("object ");
    fail(at.offset_debug(), lacks_its_name ? "object " + number + ": " + what : what);
  }

  // Reads an attribute in the type of `otherwise`, which is returned if there is none.
  template <class T>
  T get(pugi::xml_node node, const char* name, T otherwise) const {
    pugi::xml_attribute attribute = node.attribute(name);
    if (!attribute) return otherwise;
    try {
      read_field(FieldText{attribute.value(), {}}, otherwise);
    } catch (const RoomError& error) {
      fail(node, std::string(name) + ": " + error.what());
    }
    return otherwise;
  }
};

std::string class_of(pugi::xml_node node) {
  const char* name = node.attribute("class").value();
  return *name ? name : node.attribute("type").value();  // the name depends on Tiled's version
}

// ---- The map -----------------------------------------------------------------------------------

struct Tileset {
  std::uint32_t first;
  std::string name;
  std::shared_ptr<const Document> document;
  pugi::xml_node node;
};

// The sprite that a new instance of a kind has, which a rectangle in the map stretches.
Sprite own_sprite(const Kind* kind) {
  if (!kind || !kind->build) return {};
  static std::map<const Kind*, Sprite> known;
  auto [entry, fresh] = known.try_emplace(kind);
  if (fresh) entry->second = std::unique_ptr<Instance>(kind->build())->sprite;
  return entry->second;
}

std::string stem(std::string_view path) {
  path.remove_prefix(path.find_last_of("/\\") + 1);
  return std::string(path.substr(0, path.find('.')));
}

class MapReader {
 public:
  MapReader(Room room, std::string file, std::string text)
      : map_(std::make_shared<Document>(std::move(file), std::move(text))) {
    data_.room = room;
  }

  RoomData read() {
    const pugi::xml_node map = map_->xml.child("map");
    if (!map) map_->fail(map_->xml, "is not a Tiled map");
    if (std::string_view(map.attribute("orientation").value()) != "orthogonal") map_->fail(map, "has to be orthogonal");
    if (map_->get(map, "infinite", false)) map_->fail(map, "has to have a fixed size");
    if (map_->get(map, "tilewidth", 0) != cell || map_->get(map, "tileheight", 0) != cell)
      map_->fail(map, "has to have tiles of 32 x 32");
    columns_ = map_->get(map, "width", 0);
    rows_ = map_->get(map, "height", 0);
    if (columns_ < 1 || rows_ < 1 || columns_ > most_cells_a_side || rows_ > most_cells_a_side ||
        columns_ * rows_ > most_cells)
      map_->fail(map, "cannot be " + std::to_string(columns_) + " x " + std::to_string(rows_) + " cells large");

    // The room may end within a cell: 540, the height of the screen, is no multiple of 32.
    data_.width = columns_ * cell;
    data_.height = rows_ * cell;
    const files::Path folder = files::Path(map_->file).parent_path();
    const bool subfolder = folder.parent_path().parent_path() == files::data("rooms");
    data_.theme = (subfolder ? folder.parent_path() : folder).filename().string();
    properties(*map_, map, [&](const std::string& name, const FieldText& text) {
      return set_one_of("width, height, theme", name, text, data_.width, data_.height, data_.theme);
    });
    if (data_.width < 1 || data_.height < 1 || data_.width > columns_ * cell || data_.height > rows_ * cell)
      map_->fail(map, "cannot be larger than its cells");

    for (pugi::xml_node set : map.children("tileset")) tileset(set);
    layers(map, {}, 0);
    for (auto& [object, property] : wanted_)
      if (!objects_.contains(object))
        map_->fail(property, "names object " + std::to_string(object) + ", which is not there");
    order_layers();
    if (build_terrain && !data_.terrain.tiles.empty()) {
      try {
        build_terrain(data_);
      } catch (const RoomError& error) {
        throw RoomError(map_->file + ": " + error.what());
      }
    }
    return std::move(data_);
  }

  inline static void (*build_terrain)(RoomData&) = nullptr;

 private:
  struct Group {
    double x = 0, y = 0, alpha = 1;
    bool visible = true;
  };

  // Hands each property to `take`, which says whether it knows the name.
  template <class Take>
  void properties(const Document& document, pugi::xml_node of, Take take) {
    for (pugi::xml_node property : of.child("properties").children("property")) {
      const std::string name = property.attribute("name").value(), type = property.attribute("type").value();
      pugi::xml_attribute value = property.attribute("value");
      FieldText text{value ? value.value() : property.text().get(), {}};
      try {
        if (type == "class") throw RoomError("is a class with members, which no field here can be");
        if (type == "object") {
          int object = 0;
          read_field(text, object);
          if (object) {
            text.object = placed_id(data_.room.name(), object);
            wanted_.emplace_back(object, property);
          }
        }
        if (!take(name, text)) throw RoomError("is unknown here");
      } catch (const RoomError& error) {
        document.fail(property, "\"" + name + "\": " + error.what());
      }
    }
  }

  void tileset(pugi::xml_node node) {
    Tileset set{static_cast<std::uint32_t>(map_->get(node, "firstgid", 0)), "", map_, node};
    if (std::string source = node.attribute("source").value(); !source.empty()) {
      files::Path path = (files::Path(map_->file).parent_path() / source).lexically_normal();
      const files::Path inside = path.lexically_relative(files::data("rooms").lexically_normal());
      if (inside.empty() || *inside.begin() == "..") map_->fail(node, "the tileset has to lie in rooms/");
      files::Text text = files::read(path);
      if (text.found != files::Found::whole) map_->fail(node, "there is no tileset " + source + " " + text.fault);
      set.document = std::make_shared<Document>(path.string(), std::move(text.text));
      set.node = set.document->xml.child("tileset");
    }
    set.name = set.node.attribute("name").value();
    if (!set.first || set.name.empty()) map_->fail(node, "the tileset has no name or no first tile");
    if (!tilesets_.empty() && tilesets_.back().first >= set.first) map_->fail(node, "the tilesets are out of order");
    tilesets_.push_back(std::move(set));
  }

  const Tileset* tileset_of(std::uint32_t number) const {
    const Tileset* found = nullptr;
    for (const Tileset& set : tilesets_)
      if (set.first <= number) found = &set;
    return found;
  }

  void layers(pugi::xml_node parent, Group around, int depth) {
    if (depth > deepest_group) map_->fail(parent, "there are too many groups in groups");
    for (pugi::xml_node node : parent.children()) {
      const std::string_view what = node.name();
      if (what != "layer" && what != "objectgroup" && what != "imagelayer" && what != "group") continue;
      Group here{around.x + map_->get(node, "offsetx", 0.0), around.y + map_->get(node, "offsety", 0.0),
                 around.alpha * map_->get(node, "opacity", 1.0), around.visible && map_->get(node, "visible", true)};
      if (what == "group") {
        layers(node, here, depth + 1);
      } else if (what == "objectgroup" && !decorates(node)) {
        if (layers_behind_ < 0) layers_behind_ = static_cast<int>(data_.layers.size());
        for (pugi::xml_node object : node.children("object")) place(object, here);
      } else {
        layer(node, here);
      }
    }
  }

  // ---- Layers ----

  void layer(pugi::xml_node node, Group here) {
    Layer layer;
    layer.name = node.attribute("name").value();
    if (layer.name.empty()) map_->fail(node, "the layer has no name");
    if (data_.layers.size() == most_layers) map_->fail(node, "there are too many layers");
    layer.x = here.x;
    layer.y = here.y;
    layer.alpha = here.alpha;
    layer.visible = here.visible;
    if (node.attribute("tintcolor")) layer.tint = map_->get(node, "tintcolor", white);
    layer.depth = std::nan("");  // set by the order of layers, unless the map says otherwise
    if (std::string_view(node.name()) == "layer")
      tiles(node, layer);
    else if (std::string_view(node.name()) == "objectgroup")
      for (pugi::xml_node object : node.children("object")) layer.decorations.push_back(decoration(object));
    else
      picture(node, layer);
    properties(*map_, node, [&](const std::string& name, const FieldText& text) {
      return set_one_of("depth, hspeed, vspeed, sprite, frame, frame_speed, stretch, tileset", name, text, layer.depth,
                        layer.hspeed, layer.vspeed, layer.sprite, layer.frame, layer.frame_speed, layer.stretch,
                        layer.tileset);
    });
    if (layer.name == "terrain")
      data_.terrain = std::move(layer);
    else
      data_.layers.push_back(std::move(layer));
  }

  void tiles(pugi::xml_node node, Layer& layer) {
    layer.columns = map_->get(node, "width", 0);
    layer.rows = map_->get(node, "height", 0);
    if (layer.columns != columns_ || layer.rows != rows_) map_->fail(node, "the layer is not as large as the map");
    std::vector<std::uint32_t> numbers;
    try {
      numbers = tile_data(node.child("data"), static_cast<std::size_t>(columns_) * rows_);
    } catch (const RoomError& error) {
      map_->fail(node, "the layer \"" + layer.name + "\" " + error.what());
    }
    const Tileset* used = nullptr;
    layer.tiles.reserve(numbers.size());
    for (std::uint32_t number : numbers) {
      const std::uint32_t tile = number & ~turn_bits;
      if (tile == 0) {
        layer.tiles.push_back(0);
        continue;
      }
      const Tileset* set = tileset_of(tile);
      if (!set) map_->fail(node, "the layer \"" + layer.name + "\" has a tile that belongs to no tileset");
      if (used && used != set) map_->fail(node, "the layer \"" + layer.name + "\" mixes two tilesets");
      used = set;
      layer.tiles.push_back(static_cast<int>(tile - set->first + 1) | turns_from_map(number));
    }
    if (used) layer.tileset = used->name;
  }

  void picture(pugi::xml_node node, Layer& layer) {
    layer.repeat_x = map_->get(node, "repeatx", false);
    layer.repeat_y = map_->get(node, "repeaty", false);
    if (std::string name = stem(node.child("image").attribute("source").value()); !name.empty()) {
      layer.sprite = sprite_named(name);
      if (!layer.sprite) map_->fail(node, "there is no sprite \"" + name + "\"");
    }
  }

  // Gives a depth to the layers that have none. A layer that is above another in Tiled lies in front of it, and none
  // lies at 0, the depth of the instances.
  void order_layers() {
    constexpr int gap = 100;  // between the depths of two layers
    const int count = static_cast<int>(data_.layers.size()), behind = layers_behind_ < 0 ? count : layers_behind_;
    for (int i = 0; i < count; ++i) {
      const int place = i < behind ? behind - i : behind - i - 1;
      if (double& depth = data_.layers[i].depth; std::isnan(depth)) depth = gap * place;
    }
  }

  // ---- Objects ----

  void place(pugi::xml_node node, Group here) {
    if (node.child("text")) return;  // a note for people
    Placed placed;
    placed.object = map_->get(node, "id", 0);
    placed.kind_name = class_of(node);
    auto fail = [&](const std::string& what) {
      map_->fail(node, "object " + std::to_string(placed.object) + " (" + placed.kind_name + ") " + what);
    };
    if (placed.object < 1 || placed.object >= most_objects || !objects_.insert(placed.object).second)
      fail("needs a number of its own");
    if (node.attribute("template")) fail("is made from a template; detach it");
    for (const char* shape : {"ellipse", "polygon", "polyline"})
      if (node.child(shape)) fail("has to be a rectangle, a point or a picture");

    const Picture picture = node.attribute("gid") ? picture_of(node) : Picture{};
    if (placed.kind_name.empty()) placed.kind_name = class_of(picture.tile);
    if (placed.kind_name.empty()) fail("has no class");
    placed.kind = kind_named(placed.kind_name);
    if (!placed.kind)
      log_line(map_->file + ": object " + std::to_string(placed.object) + ": there is no kind " + placed.kind_name);

    read_shape(node, here, picture, placed);
    auto take = [&](const std::string& name, const FieldText& text) {
      const bool early = name.starts_with("early.");
      placed.fields.push_back({early ? name.substr(6) : name, text, early});
      set_one_of("scale_x, scale_y", name, text, placed.scale_x, placed.scale_y);  // the terrain needs the size
      return true;
    };
    if (picture.document) properties(*picture.document, picture.tile, take);
    properties(*map_, node, take);
    data_.placed.push_back(std::move(placed));
  }

  // Pictures without a class are decorations, and lie in a layer of their own.
  bool decorates(pugi::xml_node group) {
    const pugi::xml_node object = group.child("object");
    if (!class_of(object).empty()) return false;
    if (object.attribute("gid")) return class_of(picture_of(object).tile).empty();
    return object.child("properties").find_child_by_attribute("property", "name", "sprite");
  }

  Decoration decoration(pugi::xml_node node) {
    auto fail = [&](const std::string& what) {
      map_->fail(node, "object " + std::string(node.attribute("id").value()) + " " + what);
    };
    if (!class_of(node).empty()) fail("has a class, but lies in a layer of decorations: move it to another");
    const Picture picture = node.attribute("gid") ? picture_of(node) : Picture{};
    Placed placed;
    read_shape(node, {}, picture, placed);
    Decoration one{picture.sprite, placed.x, placed.y, placed.scale_x, placed.scale_y, placed.angle};
    properties(*map_, node, [&](const std::string& name, const FieldText& text) {
      return set_one_of("sprite, scale_x, scale_y", name, text, one.sprite, one.scale_x, one.scale_y);
    });
    if (!one.sprite) fail("shows an unknown picture");
    return one;
  }

  struct Picture {
    const Document* document = nullptr;  // nullptr: the object is a rectangle or a point
    pugi::xml_node tile;
    Sprite sprite;
    bool mirrored = false, upside_down = false;
  };

  Picture picture_of(pugi::xml_node node) {
    constexpr std::uint32_t mirrored = 0x80000000, upside_down = 0x40000000;
    const unsigned number = node.attribute("gid").as_uint();
    const Tileset* set = tileset_of(number & ~turn_bits);
    if (!set) map_->fail(node, "the object shows a tile that belongs to no tileset");
    const std::string local = std::to_string((number & ~turn_bits) - set->first);
    pugi::xml_node tile = set->node.find_child_by_attribute("tile", "id", local.c_str());
    return {set->document.get(), tile, sprite_named(stem(tile.child("image").attribute("source").value())),
            (number & mirrored) != 0, (number & upside_down) != 0};
  }

  // Sets the place, scale and angle of an object. A point is the instance's own place. The sprite is stretched over a
  // rectangle, whose place is its upper left corner, or over a picture, whose place is its lower left one. Both turn
  // round that corner.
  void read_shape(pugi::xml_node node, Group here, const Picture& picture, Placed& placed) {
    const double width = map_->get(node, "width", 0.0), height = map_->get(node, "height", 0.0);
    const double turn = map_->get(node, "rotation", 0.0);
    placed.x = here.x + map_->get(node, "x", 0.0);
    placed.y = here.y + map_->get(node, "y", 0.0);
    placed.angle = -turn;
    for (double pixels : {placed.x, placed.y, width, height})
      if (std::abs(pixels) > furthest) map_->fail(node, "the object lies or reaches too far away");
    if (width <= 0 || height <= 0) return;

    const Sprite sprite = picture.sprite ? picture.sprite : own_sprite(placed.kind);
    const bool measured = sprite->width > 0 && sprite->height > 0;
    placed.scale_x = width / (measured ? sprite->width : cell) * (picture.mirrored ? -1 : 1);
    placed.scale_y = height / (measured ? sprite->height : cell) * (picture.upside_down ? -1 : 1);
    // The way from the object's place to the sprite's origin, before the object is turned
    const double from_top = sprite->origin_y * placed.scale_y + (picture.upside_down ? height : 0);
    const double right = sprite->origin_x * placed.scale_x + (picture.mirrored ? width : 0);
    const double down = from_top - (picture.document ? height : 0);

    const double radians = turn * (M_PI / 180);
    placed.x += turn ? right * std::cos(radians) - down * std::sin(radians) : right;
    placed.y += turn ? right * std::sin(radians) + down * std::cos(radians) : down;
  }

  std::shared_ptr<const Document> map_;
  RoomData data_;
  int columns_ = 0, rows_ = 0;
  std::vector<Tileset> tilesets_;
  int layers_behind_ = -1;  // number of layers behind the instances; -1: no instance yet
  std::set<int> objects_;
  std::vector<std::pair<int, pugi::xml_node>> wanted_;  // objects that others name
};

}  // namespace

std::shared_ptr<const RoomData> parse_room(Room room, const std::string& text, const std::string& file) {
  return std::make_shared<const RoomData>(MapReader(room, file, text).read());
}

void set_terrain(void (*build)(RoomData& room)) { MapReader::build_terrain = build; }

// ---- Writing tiles back ------------------------------------------------------------------------

// Writes the cells of a layer as Tiled does: a line for each row, with a comma after every cell but the last.
template <class Number>
static std::string csv_of(int columns, int rows, Number number) {
  std::string text;
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      if (column > 0) text += ",";
      else if (row > 0) text += ",\n";
      text += std::to_string(number(column, row));
    }
  return text + "\n";
}

std::string with_tiles(const std::string& map, const std::string& file, const Layer& wanted) {
  const Document document(file, map);
  const pugi::xml_node root = document.xml.child("map");
  const int old_columns = document.get(root, "width", 0), old_rows = document.get(root, "height", 0);

  std::uint32_t first = 0;
  for (pugi::xml_node set : root.children("tileset"))
    if (set.attribute("name").value() == wanted.tileset || stem(set.attribute("source").value()) == wanted.tileset)
      first = set.attribute("firstgid").as_uint();
  if (!first) document.fail(root, "lacks the tileset " + wanted.tileset);

  // Work from the end to the beginning, so that the places in the text before it stay valid.
  std::string text = map;
  auto replace = [&](std::size_t from, std::size_t to, const std::string& by) {
    if (to == text.npos) document.fail(root, "is not written as the editor does it");
    text.replace(from, to - from, by);
  };
  auto resize = [&](pugi::xml_node node) {
    for (auto& [name, value] : {std::pair(" height=\"", wanted.rows), std::pair(" width=\"", wanted.columns)}) {
      const std::size_t from = text.find(name, node.offset_debug()) + std::strlen(name);
      replace(from, text.find('"', from), std::to_string(value));
    }
  };
  bool found = false;
  const pugi::xpath_node_set layers = root.select_nodes(".//layer");
  for (std::size_t i = layers.size(); i-- > 0;) {
    const pugi::xml_node node = layers[i].node(), data = node.child("data");
    const bool is_wanted = node.attribute("name").value() == wanted.name;
    found |= is_wanted;
    const auto old = tile_data(data, static_cast<std::size_t>(old_columns) * old_rows);
    auto number = [&](int column, int row) -> std::uint32_t {
      if (!is_wanted) return column < old_columns && row < old_rows ? old[row * old_columns + column] : 0;
      const int tile = wanted.tile(column, row);
      return tile ? (tile & ~tile_turns) + first - 1 + turns_for_map(tile) : 0;
    };
    const std::size_t from = data.offset_debug() - 1;
    replace(from, text.find("</data>", from),
            "<data encoding=\"csv\">\n" + csv_of(wanted.columns, wanted.rows, number));
    resize(node);
  }
  if (!found) document.fail(root, "has no layer \"" + wanted.name + "\"");
  resize(root);
  return text;
}
