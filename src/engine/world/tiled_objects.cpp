// Reads the objects of a map: the things that stand in the room, and decorations.

#include "engine/files.h"
#include "engine/world/tiled.h"
#include "engine/world/world_inside.h"

namespace tiled {
namespace {

constexpr int most_objects = 1 << 23;  // higher numbers are for pieces of terrain
constexpr double furthest = 1e6;       // pixels from the room's corner

// The tile that an object shows
struct Picture {
  const Document* document = nullptr;  // nullptr: the object is a rectangle or a point
  pugi::xml_node tile;
  Sprite sprite;
  bool mirrored = false, upside_down = false;
};

Picture picture_of(const Map& map, pugi::xml_node object) {
  if (!object.attribute("gid")) return {};
  const unsigned number = object.attribute("gid").as_uint(), tile = number & ~turn_bits;
  const Tileset* set = map.tileset_of(tile);
  if (!set) map.fail(object, "the object shows a tile that belongs to no tileset");
  const std::string place = std::to_string(tile - set->first);
  const pugi::xml_node node = set->node.find_child_by_attribute("tile", "id", place.c_str());
  const int turns = turns_from_map(number);
  return {.document = set->file ? set->file.get() : &map,
          .tile = node,
          .sprite = sprite_named(stem(node.child("image").attribute("source").value())),
          .mirrored = (turns & tile_mirrored) != 0,
          .upside_down = (turns & tile_upside_down) != 0};
}

// The sprite that a new instance of a kind has, which a rectangle in the map stretches.
Sprite own_sprite(const Kind* kind) {
  if (!kind || !kind->build) return {};
  static std::map<const Kind*, Sprite> known;
  const auto [entry, is_new] = known.try_emplace(kind);
  if (is_new) entry->second = std::unique_ptr<Instance>(kind->build())->sprite;
  return entry->second;
}

// Stretches the object's sprite over its rectangle or picture. Returns the way from the object's place to the sprite's
// origin, before the object is turned.
Point stretch(double width, double height, const Picture& picture, Placed& placed) {
  const Sprite sprite = picture.sprite ? picture.sprite : own_sprite(placed.kind);
  const bool has_size = sprite->width > 0 && sprite->height > 0;
  const int sprite_width = has_size ? sprite->width : cell, sprite_height = has_size ? sprite->height : cell;
  placed.scale_x = width / sprite_width * (picture.mirrored ? -1 : 1);
  placed.scale_y = height / sprite_height * (picture.upside_down ? -1 : 1);
  const double from_left = sprite->origin_x * placed.scale_x + (picture.mirrored ? width : 0);
  const double from_top = sprite->origin_y * placed.scale_y + (picture.upside_down ? height : 0);
  return {from_left, from_top - (picture.document ? height : 0)};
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
  for (double pixels : {placed.x, placed.y, width, height})
    if (std::abs(pixels) > furthest) map.fail(node, "the object lies or reaches too far away");
  if (width <= 0 || height <= 0) return;

  const Point to_origin = stretch(width, height, picture, placed);
  const double radians = turn * (M_PI / 180);
  const double cosine = std::cos(radians), sine = std::sin(radians);
  placed.x += to_origin.x * cosine - to_origin.y * sine;
  placed.y += to_origin.x * sine + to_origin.y * cosine;
}

}  // namespace

bool holds_decorations(const Map& map, pugi::xml_node layer) {
  const pugi::xml_node object = layer.child("object");  // the first decides: `read_decoration` checks all of them
  if (!class_of(object).empty()) return false;
  if (object.attribute("gid")) return class_of(picture_of(map, object).tile).empty();
  return object.child("properties").find_child_by_attribute("property", "name", "sprite");
}

Decoration read_decoration(Map& map, pugi::xml_node object) {
  auto fail = [&](const std::string& what) {
    map.fail(object, "object " + std::string(object.attribute("id").value()) + " " + what);
  };
  if (!class_of(object).empty()) fail("has a class, but lies in a layer of decorations: move it to another");
  const Picture picture = picture_of(map, object);
  Placed placed;
  read_shape(map, object, {}, picture, placed);
  Decoration one{picture.sprite, placed.x, placed.y, placed.scale_x, placed.scale_y, placed.angle};
  map.read_properties(map, object, [&](const std::string& name, const FieldText& text) {
    return set_named_field(name, text, NamedField("sprite", one.sprite), NamedField("scale_x", one.scale_x),
                           NamedField("scale_y", one.scale_y));
  });
  if (!one.sprite) fail("shows an unknown picture");
  return one;
}

[[noreturn]] static void fail(const Map& map, pugi::xml_node object, const Placed& placed, const std::string& what) {
  map.fail(object, "object " + std::to_string(placed.object) + " (" + placed.kind_name + ") " + what);
}

// Notes the object's number, which no other may have, and refuses forms that no instance can take.
static void register_object(Map& map, pugi::xml_node object, const Placed& placed) {
  const bool is_possible = placed.object >= 1 && placed.object < most_objects;
  const bool is_new = map.objects.insert(placed.object).second;
  if (!is_possible || !is_new) fail(map, object, placed, "needs a number of its own");
  if (object.attribute("template")) fail(map, object, placed, "is made from a template; detach it");
  for (const char* shape : {"ellipse", "polygon", "polyline"})
    if (object.child(shape)) fail(map, object, placed, "has to be a rectangle, a point or a picture");
}

Placed read_placed(Map& map, pugi::xml_node object, const Group& around) {
  Placed placed;
  placed.object = map.get(object, "id", 0);
  placed.kind_name = class_of(object);
  register_object(map, object, placed);

  const Picture picture = picture_of(map, object);
  if (placed.kind_name.empty()) placed.kind_name = class_of(picture.tile);
  if (placed.kind_name.empty()) fail(map, object, placed, "has no class");
  placed.kind = kind_named(placed.kind_name);
  if (!placed.kind)
    log_line(map.file + ": object " + std::to_string(placed.object) + ": there is no kind " + placed.kind_name);

  read_shape(map, object, around, picture, placed);
  auto take = [&](const std::string& name, const FieldText& text) {
    const bool early = name.starts_with("early.");  // for `create` only, see `PlacedField`
    placed.fields.push_back({early ? name.substr(std::string_view("early.").size()) : name, text, early});
    // Set here, too, because the terrain is built before the instances are made.
    set_named_field(name, text, NamedField("scale_x", placed.scale_x), NamedField("scale_y", placed.scale_y));
    return true;
  };
  if (picture.document) map.read_properties(*picture.document, picture.tile, take);
  map.read_properties(map, object, take);
  return placed;
}

}  // namespace tiled
