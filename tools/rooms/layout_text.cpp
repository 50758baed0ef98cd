// Writes a map as text.

#include <iomanip>
#include <sstream>

#include "frame/utilities.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "rooms/rooms.h"
#include "tools/rooms/layout.h"
#include "tools/rooms/map_xml.h"
#include "tools/rooms/places.h"

namespace {

// The room as the file has it, without what the game makes of its terrain
std::shared_ptr<const RoomData> bare_room(const std::string& map, const std::string& file) {
  const Room room = room_named("layout");
  parse_room(room, map, file);  // throws now if there is a fault, while the game's own terrain is still set
  set_terrain(nullptr);
  const auto bare = parse_room(room, map, file);
  set_terrain(furnish_room);
  return bare;
}

std::string field_text(const std::string& name, const std::string& value) {
  const bool plain = !value.empty() && value.find_first_of(" ;\"\n") == value.npos;
  if (plain) return " " + name + "=" + value;
  const std::string quoted = (std::ostringstream() << std::quoted(value, '"', '"')).str();
  return " " + name + "=" + with_all_replaced(quoted, "\n", "\\n");
}

std::string properties_text(pugi::xml_node of, std::initializer_list<std::string_view> but = {}) {
  std::string text;
  for (pugi::xml_node property : of.child("properties").children()) {
    const std::string name = property.attribute("name").value();
    const bool object = property.attribute("type").value() == std::string_view("object");
    const std::string value = property.attribute("value").as_string(property.text().get());
    if (std::ranges::find(but, name) == but.end()) text += field_text(name, object ? "#" + value : value);
  }
  return text;
}

// Things that follow each other in the map and differ only in their place
struct ThingsAlike {
  std::string name, fields;
  Shape shape;
  std::vector<Stand> stands;
};

// A place that only pixels and scales can express. A negative scale says that the thing looks to the left.
std::string exact_place(const Stand& one, bool left) {
  std::string text = "@" + number_text(one.x) + "," + number_text(one.y);
  const bool scaled = std::abs(one.scale_x) != 1;
  if (scaled) text += field_text("scale_x", number_text(one.scale_x));
  if (one.scale_y != 1) text += field_text("scale_y", number_text(one.scale_y));
  return text + (left && !scaled ? " left" : "");
}

void write(const ThingsAlike& things, const TerrainText& grid, std::string& text) {
  const bool left = things.shape.mirrored;
  std::span<const Stand> rest = things.stands;
  while (!rest.empty()) {
    const auto wording = place_of(rest, things.shape, grid);
    const std::string place = wording ? wording->place + (left ? " left" : "") : exact_place(rest[0], left);
    text += things.name + " " + place + things.fields + "\n";
    rest = rest.subspan(wording ? wording->things : 1);
  }
}

// Notes where a thing or a picture stands, which way it looks, and how it is turned.
void note_place(ThingsAlike& one, const auto& thing) {
  one.stands = {{thing.x, thing.y, thing.scale_x, thing.scale_y}};
  one.shape.mirrored = thing.scale_x < 0;
  if (thing.angle) one.fields += field_text("rotation", number_text(-thing.angle));
}

ThingsAlike picture_in_layer(pugi::xml_node object, const Decoration& picture) {
  ThingsAlike one{.name = picture.sprite->name,
                  .fields = properties_text(object, {"scale_x", "scale_y", "sprite"}),
                  .shape = shape_of(picture.sprite)};
  note_place(one, picture);
  return one;
}

ThingsAlike thing_in_room(pugi::xml_node object, const RoomData& room) {
  const Placed& thing = *std::ranges::find(room.placed, object.attribute("id").as_int(), &Placed::object);
  if (!thing.kind) throw RoomError("there is no kind " + thing.kind_name);
  ThingsAlike one{.name = thing.kind_name.substr(thing.kind_name.starts_with("obj_") ? 4 : 0),
                  .fields = properties_text(object, {"scale_x", "scale_y"}),
                  .shape = shape_of(*thing.kind)};
  note_place(one, thing);
  const std::string naming_it = concat("//property[@type='object' and @value=", thing.object, "]");
  if (object.select_node(naming_it.c_str())) one.fields += concat(" #", thing.object);
  return one;
}

std::string head_of_layer(pugi::xml_node group, const Layer& layer) {
  std::string text = layer.name + ":" + field_text("depth", number_text(layer.depth));
  text += properties_text(group, {"depth"});
  for (pugi::xml_attribute one : group.attributes())
    if (std::ranges::count(layer_attributes, one.name())) text += field_text(one.name(), one.value());
  return text;
}

std::string layer_text(pugi::xml_node group, const RoomData& room, const TerrainText& grid) {
  const auto layer = std::ranges::find(room.layers, group.attribute("name").value(), &Layer::name);
  const bool decorates = layer != room.layers.end();

  std::vector<ThingsAlike> all;
  std::size_t number = 0;
  for (pugi::xml_node object : group.children("object")) {
    const ThingsAlike one =
        decorates ? picture_in_layer(object, layer->decorations[number]) : thing_in_room(object, room);
    ++number;
    auto look = [](const ThingsAlike& things) { return std::tie(things.name, things.fields, things.shape.mirrored); };
    if (!all.empty() && look(all.back()) == look(one)) all.back().stands.push_back(one.stands[0]);
    else all.push_back(one);
  }

  std::string text = "\n" + (decorates ? head_of_layer(group, *layer) : std::string(things_layer) + ":") + "\n";
  for (const ThingsAlike& things : all) write(things, grid, text);
  return text;
}

// The terrain with a ruler. To help the reader find his way, it also shows the player and the letters of markers.
std::string grid_text(TerrainText grid, const RoomData& room) {
  for (const Placed& thing : room.placed) {
    const int column = pixel(thing.x) / cell, row = pixel(thing.y) / cell;
    const bool free = thing.x >= 0 && thing.y >= 0 && row < room.terrain.rows && column < room.terrain.columns &&
                      !room.terrain.tile(column, row);
    if (!free || !thing.kind) continue;
    if (thing.kind->is(DoorMarker::kind)) grid[row][column] = thing.kind_name.back();
    if (thing.kind->is(obj_player1::kind)) grid[row][column] = 'P';
  }
  std::string text = ";";
  for (std::size_t column = 10; static_cast<int>(column) < room.terrain.columns; column += 10)
    text += std::string(column - text.size(), ' ') + std::to_string(column);
  for (std::size_t row = 0; row < grid.size(); ++row) text += concat("\n", grid[row], " ; ", row);
  return text + "\n";
}

}  // namespace

std::string layout_of(const std::string& map, const std::string& file) {
  const auto room = bare_room(map, file);
  if (room->terrain.tiles.empty()) throw RoomError(file + " has no terrain");
  const pugi::xml_document xml = xml_of(map);
  const TerrainText grid = terrain_text(room->terrain);
  std::string text = grid_text(grid, *room);
  if (const std::string own = properties_text(xml.child("map")); !own.empty()) text += "\n" + own.substr(1) + "\n";
  for (pugi::xml_node group : xml.child("map").children("objectgroup")) text += layer_text(group, *room, grid);
  return text;
}
