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

// ---- Fields ------------------------------------------------------------------------------------

std::string field_text(const std::string& name, const std::string& value) {
  // A blank or a semicolon would end the word when words_of reads it back, and a quote would open
  // a quoted part. The blank in front of the result lets callers string fields together.
  const bool plain = !value.empty() && value.find_first_of(" ;\"\n") == value.npos;
  if (plain) return " " + name + "=" + value;
  // With the quote as its own escape, std::quoted doubles it: say "hi" becomes "say ""hi""", as
  // take_quoted expects. Line breaks become \n because a layout line cannot hold a real one.
  const std::string quoted = (std::ostringstream() << std::quoted(value, '"', '"')).str();
  return " " + name + "=" + with_all_replaced(quoted, "\n", "\\n");
}

// `but` names the properties that the caller says in another way, such as a scale that is part of
// the place.
std::string properties_text(pugi::xml_node of, std::initializer_list<std::string_view> but = {}) {
  std::string text;
  for (pugi::xml_node property : of.child("properties").children()) {
    const std::string name = property.attribute("name").value();
    const bool object = property.attribute("type").value() == std::string_view("object");
    // Tiled keeps a value of several lines as the element's text instead of an attribute, so that
    // text is the fallback.
    const std::string value = property.attribute("value").as_string(property.text().get());
    if (std::ranges::find(but, name) == but.end()) text += field_text(name, object ? "#" + value : value);
  }
  return text;
}

// ---- The things of a layer ---------------------------------------------------------------------

// Things that follow each other in the map and differ only in their place
struct ThingsAlike {
  std::string name, fields;
  Shape shape;
  std::vector<Placement> places;
};

// Notes where a thing or a picture stands, which way it looks, and how it is turned.
void note_place(ThingsAlike& one, const auto& thing) {
  one.places = {{thing.x, thing.y, thing.scale_x, thing.scale_y}};
  one.shape.mirrored = thing.scale_x < 0;
  // Tiled counts a rotation clockwise and MapWriter copies the field into the map as it stands,
  // hence the minus. Being one of the fields, it also keeps things that are turned differently on
  // separate lines.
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
  // MapWriter tries a name with "obj_" in front first, so obj_sign can be written as sign.
  ThingsAlike one{.name = thing.kind_name.substr(thing.kind_name.starts_with("obj_") ? 4 : 0),
                  .fields = properties_text(object, {"scale_x", "scale_y"}),
                  .shape = shape_of(*thing.kind)};
  note_place(one, thing);
  // A thing shows its number only if a property somewhere in the map refers to it. All others lose
  // theirs, and MapWriter::finish deals out new ones. The number also makes the fields unlike a
  // neighbour's, so the thing gets a line of its own, as put_things demands.
  const std::string naming_it = concat("//property[@type='object' and @value=", thing.object, "]");
  if (object.select_node(naming_it.c_str())) one.fields += concat(" #", thing.object);
  return one;
}

// The things of a layer, or its pictures if it only decorates
std::vector<ThingsAlike> things_of(pugi::xml_node group, const RoomData& room, const Layer* decoration) {
  std::vector<ThingsAlike> all;
  // Pictures are matched by order: the first object of the group belongs to the layer's first
  // decoration, and so on.
  std::size_t number = 0;
  for (pugi::xml_node object : group.children("object")) {
    const ThingsAlike one =
        decoration ? picture_in_layer(object, decoration->decorations[number]) : thing_in_room(object, room);
    ++number;
    // Mirroring is compared because one "left" holds for a whole line. Only neighbours are joined,
    // which keeps the map's order: two signs, a door and a sign make three entries.
    auto all_but_place = [](const ThingsAlike& it) { return std::tie(it.name, it.fields, it.shape.mirrored); };
    if (!all.empty() && all_but_place(all.back()) == all_but_place(one)) all.back().places.push_back(one.places[0]);
    else all.push_back(one);
  }
  return all;
}

// ---- Their lines -------------------------------------------------------------------------------

// A place that only pixels and scales can express
std::string exact_place(const Placement& thing) {
  std::string text = "@" + number_text(thing.x) + "," + number_text(thing.y);
  // Only a scale of exactly -1 is called left. A scale of -2 becomes scale_x=-2, which mirrors by
  // its sign, so lines_for adds no direction to an exact place.
  if (thing.scale_x == -1) text += " left";
  else if (thing.scale_x != 1) text += field_text("scale_x", number_text(thing.scale_x));
  if (thing.scale_y != 1) text += field_text("scale_y", number_text(thing.scale_y));
  return text;
}

// Each line covers as many of the things as one place can stand for.
std::string lines_for(const ThingsAlike& things, const TerrainText& grid) {
  const std::string direction = things.shape.mirrored ? " left" : "";
  std::string text;
  std::span<const Placement> rest = things.places;
  while (!rest.empty()) {
    // The wording covers things from the front of the rest: if it stands for five of seven, the
    // loop goes on with the last two. Without a wording, one thing is written by its pixels.
    const auto wording = place_of(rest, things.shape, grid);
    text += things.name + " " + (wording ? wording->place + direction : exact_place(rest[0])) + things.fields + "\n";
    rest = rest.subspan(wording ? wording->count : 1);
  }
  return text;
}

std::string head_of_layer(pugi::xml_node group, const Layer& layer) {
  std::string text = layer.name + ":" + field_text("depth", number_text(layer.depth));
  // The depth is already written from the parsed layer. The attributes come from the list that
  // MapWriter::begin_layer uses to tell them from properties, so both directions must share it.
  text += properties_text(group, {"depth"});
  for (pugi::xml_attribute one : group.attributes())
    if (std::ranges::count(layer_attributes, one.name())) text += field_text(one.name(), one.value());
  return text;
}

std::string layer_text(pugi::xml_node group, const RoomData& room, const TerrainText& grid) {
  // A group that the room does not list among its layers holds things, and is headed "things:"
  // whatever its name in the map.
  const auto found = std::ranges::find(room.layers, group.attribute("name").value(), &Layer::name);
  const Layer* decoration = found == room.layers.end() ? nullptr : &*found;
  std::string text = "\n" + (decoration ? head_of_layer(group, *decoration) : std::string(things_layer) + ":") + "\n";
  for (const ThingsAlike& things : things_of(group, room, decoration)) text += lines_for(things, grid);
  return text;
}

// ---- The terrain -------------------------------------------------------------------------------

// While this exists, rooms are read without the things that the game makes of their terrain.
struct BareTerrain {
  // Must be alive before parse_room is called. The destructor puts furnish_room back even if
  // layout_of throws.
  BareTerrain() { set_terrain(nullptr); }
  ~BareTerrain() { set_terrain(furnish_room); }
};

// ";         10        20": every tenth column's number, above it
std::string ruler(int columns) {
  std::string text = ";";
  for (int column = 10; column < columns; column += 10) {
    // Padding to the column puts the number's first digit right above it. The semicolon in front
    // makes parts_of skip the ruler. With 30 columns, it shows 10 and 20.
    text.resize(column, ' ');
    text += std::to_string(column);
  }
  return text;
}

// Adds the player and the letters of markers to the terrain, to help the reader find his way.
TerrainText with_marks(TerrainText grid, const RoomData& room) {
  const Box inside{0, 0, room.terrain.columns * cell - 1, room.terrain.rows * cell - 1};
  for (const Placed& thing : room.placed) {
    const int x = pixel(thing.x), y = pixel(thing.y), column = x / cell, row = y / cell;
    // The pixels are tested first, since division rounds towards zero and would put a thing just
    // left of the room into column 0. The test also keeps tile() from being asked about cells
    // outside.
    const bool is_free = inside.holds(x, y) && !room.terrain.tile(column, row);
    if (!is_free || !thing.kind) continue;
    // The last letter of the kind's name is the mark, so doorA shows as A. If two marks share a
    // cell, the later one stays.
    if (thing.kind->is(DoorMarker::kind)) grid[row][column] = thing.kind_name.back();
    if (thing.kind->is(obj_player1::kind)) grid[row][column] = 'P';
  }
  return grid;
}

// The terrain with a ruler above it, and each row's number behind it
std::string grid_text(const TerrainText& grid) {
  std::string text = ruler(static_cast<int>(grid[0].size()));
  // The row's number stands behind " ;", where parts_of cuts the row off.
  for (std::size_t row = 0; row < grid.size(); ++row) text += concat("\n", grid[row], " ; ", row);
  return text + "\n";
}

}  // namespace

std::string layout_of(const MapFile& map) {
  const BareTerrain bare;
  const auto room = parse_room(room_named("layout"), map.text, map.path);
  if (room->terrain.tiles.empty()) throw RoomError(map.path + " has no terrain");
  // The map is read twice: `room` tells what the game makes of it, `xml` has the properties and
  // the order of the objects.
  const pugi::xml_document xml = xml_of(map.text);
  const TerrainText grid = terrain_text(room->terrain);
  std::string text = grid_text(with_marks(grid, *room));
  const std::string of_map = properties_text(xml.child("map"));  // begins with a blank
  if (!of_map.empty()) text += "\n" + of_map.substr(1) + "\n";
  // The layers get the grid without marks, so that the letters added for the reader cannot slip
  // into the wording of a place.
  for (pugi::xml_node group : xml.child("map").children("objectgroup")) text += layer_text(group, *room, grid);
  return text;
}
