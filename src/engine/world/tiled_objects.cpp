// Reads the objects of a Tiled map: the things that stand in the room, and decorations.

#include <cmath>
#include <map>
#include <memory>

#include "engine/log.h"
#include "engine/world/tiled.h"

namespace tiled {
namespace {

// The tile that an object shows; unset for a rectangle or a point
struct Picture {
  const Document* document = nullptr;  // in which the tile stands
  pugi::xml_node tile;
  Sprite sprite;
  bool mirrored = false, upside_down = false;
  explicit operator bool() const { return document; }
};

Picture picture_of(const Map& map, pugi::xml_node object) {
  if (!object.attribute("gid")) return {};
  const std::uint32_t number = object.attribute("gid").as_uint();
  const Tileset* set = map.tileset_of(without_turns(number));
  if (!set) map.fail(object, "the object shows a tile that belongs to no tileset");
  const int tile = tile_from_map(number, set->first);
  const std::string place = std::to_string((tile & ~tile_turns) - 1);
  const pugi::xml_node node = set->node.find_child_by_attribute("tile", "id", place.c_str());
  return {.document = set->file ? set->file.get() : &map,
          .tile = node,
          .sprite = sprite_named(stem(node.child("image").attribute("source").value())),
          .mirrored = (tile & tile_mirrored) != 0,
          .upside_down = (tile & tile_upside_down) != 0};
}

// The sprite that a new instance of a kind has, which a rectangle in the map stretches.
Sprite own_sprite(const Kind* kind) {
  if (!kind || !kind->build) return {};
  static std::map<const Kind*, Sprite> known;
  const auto [entry, is_new] = known.try_emplace(kind);
  if (is_new) entry->second = std::unique_ptr<Instance>(kind->build())->sprite;
  return entry->second;
}

// One side of a sprite that is stretched over so many pixels of the room
struct Side {
  double scale;
  double to_origin;  // pixels from the beginning of the side to the sprite's origin
};
Side stretched(int length, int origin, double pixels, bool is_mirrored) {
  const double scale = pixels / length, to_origin = origin * scale;
  return is_mirrored ? Side{-scale, pixels - to_origin} : Side{scale, to_origin};
}

// Sets the place, scale and angle of an object. A point is the instance's own place. The sprite is stretched over a
// rectangle, whose place is its upper left corner, or over a picture, whose place is its lower left one. Both turn
// round that corner.
void read_shape(const Map& map, pugi::xml_node node, const Group& around, const Picture& picture, Placed& placed) {
  const double width = map.get(node, "width", 0.0), height = map.get(node, "height", 0.0);
  const double turn = map.get(node, "rotation", 0.0);
  placed.x = around.x + map.get(node, "x", 0.0);
  placed.y = around.y + map.get(node, "y", 0.0);
  placed.angle = -turn;
  constexpr double furthest = 1e6;  // pixels from the room's corner
  for (double pixels : {placed.x, placed.y, width, height})
    if (std::abs(pixels) > furthest) map.fail(node, "the object lies or reaches too far away");
  if (width <= 0 || height <= 0) return;

  const Sprite sprite = picture.sprite ? picture.sprite : own_sprite(placed.kind);
  const bool has_size = sprite->width > 0 && sprite->height > 0;
  const Side across = stretched(has_size ? sprite->width : cell, sprite->origin_x, width, picture.mirrored);
  const Side down = stretched(has_size ? sprite->height : cell, sprite->origin_y, height, picture.upside_down);
  placed.scale_x = across.scale;
  placed.scale_y = down.scale;

  const double right = across.to_origin, below = picture ? down.to_origin - height : down.to_origin;
  const double radians = turn * (M_PI / 180), cosine = std::cos(radians), sine = std::sin(radians);
  placed.x += right * cosine - below * sine;
  placed.y += right * sine + below * cosine;
}

// Reads the properties of the picture, and then the object's own, which are set later and so replace them.
void read_fields(Map& map, pugi::xml_node object, const Picture& picture, Placed& placed) {
  auto take = [&](const std::string& name, const FieldText& text) {
    constexpr std::string_view mark = "early.";  // of a field that is for `create` only, see `PlacedField`
    const bool is_early = name.starts_with(mark);
    placed.fields.push_back({is_early ? name.substr(mark.size()) : name, text, is_early});
    // Set here, too, because the terrain is built before the instances are made.
    set_named_field(name, text, NamedField("scale_x", placed.scale_x), NamedField("scale_y", placed.scale_y));
    return true;
  };
  if (picture) map.read_properties(*picture.document, picture.tile, take);
  map.read_properties(map, object, take);
}

}  // namespace

bool holds_decorations(const Map& map, pugi::xml_node layer) {
  const pugi::xml_node object = layer.child("object");  // the first decides: `read_decoration` checks all of them
  if (!class_of(object).empty()) return false;
  if (object.attribute("gid")) return class_of(picture_of(map, object).tile).empty();
  return object.child("properties").find_child_by_attribute("property", "name", "sprite");
}

Decoration read_decoration(Map& map, pugi::xml_node object) {
  if (!class_of(object).empty())
    map.fail(object, "has a class, but lies in a layer of decorations: move it to another");
  const Picture picture = picture_of(map, object);
  Placed shape;
  read_shape(map, object, {}, picture, shape);
  Decoration one{picture.sprite, shape.x, shape.y, shape.scale_x, shape.scale_y, shape.angle};
  map.read_properties(map, object, [&](const std::string& name, const FieldText& text) {
    return set_named_field(name, text, NamedField("sprite", one.sprite), NamedField("scale_x", one.scale_x),
                           NamedField("scale_y", one.scale_y));
  });
  if (!one.sprite) map.fail(object, "shows an unknown picture");
  return one;
}

Placed read_placed(Map& map, pugi::xml_node object, const Group& around) {
  Placed placed;
  placed.object = map.get(object, "id", 0);
  placed.kind_name = class_of(object);
  auto fail = [&](const std::string& what) {  // "object 3 (obj_door) has to be a rectangle"
    const std::string name = "object " + std::to_string(placed.object) + " (" + placed.kind_name + ") ";
    map.fail(object.offset_debug(), name + what);
  };
  if (!map.add_object(placed.object)) fail("needs a number of its own");
  if (object.attribute("template")) fail("is made from a template; detach it");
  for (const char* shape : {"ellipse", "polygon", "polyline"})
    if (object.child(shape)) fail("has to be a rectangle, a point or a picture");

  const Picture picture = picture_of(map, object);
  if (placed.kind_name.empty()) placed.kind_name = class_of(picture.tile);
  if (placed.kind_name.empty()) fail("has no class");
  placed.kind = kind_named(placed.kind_name);
  if (!placed.kind)
    log_fault(map.file + ": object " + std::to_string(placed.object) + ": there is no kind " + placed.kind_name);

  read_shape(map, object, around, picture, placed);
  read_fields(map, object, picture, placed);
  return placed;
}

}  // namespace tiled
