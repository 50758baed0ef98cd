/*
 * Turns a room's map into a text that one can read and edit, and such a text back into a map.
 * layout_of draws the terrain as letters, then writes each object group as a heading with lines of
 * things, where neighbours that look alike share an entry. with_layout splits the text at the
 * first blank line after the terrain, lets MapWriter build the object groups anew, puts in the
 * tiles and parses the result as a test. Both ways word places by the terrain grid, so what write
 * and field_text put out must stay readable for words_of and put_things.
 */
#include "tools/rooms/layout.h"

#include <pugixml.hpp>

#include <cstring>
#include <iomanip>
#include <set>
#include <sstream>

#include "engine/files.h"
#include "frame/utilities.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "rooms/rooms.h"
#include "tools/rooms/places.h"

namespace {

// with_layout starts from this when it gets no map. The path of the tileset fits a file one folder
// below terrain.tsx, and with_layout replaces it if the file's folder is absolute.
constexpr const char* new_map = R"(<?xml version="1.0" encoding="UTF-8"?>
<map version="1.8" tiledversion="1.8.2" orientation="orthogonal" renderorder="right-down" width="1" height="1"
     tilewidth="32" tileheight="32" infinite="0" nextlayerid="2" nextobjectid="1">
 <tileset firstgid="1" source="../terrain.tsx"/>
 <layer id="1" name="terrain" width="1" height="1"><data encoding="csv">0</data></layer>
</map>
)";
// Both directions depend on this name: put_things takes the lines of a group with any other name
// for pictures.
constexpr std::string_view things_layer = "things";
// These stand in the text as fields, like properties, but begin_layer must write them back as
// attributes of the group.
constexpr std::string_view layer_attributes[] = {"tintcolor", "opacity", "visible", "offsetx", "offsety"};

// Keeps the XML declaration, which pugixml drops by default, so that it is saved again as it was.
// Nested groups and text objects are refused because the rest handles just object groups directly
// below the map.
pugi::xml_document xml_of(const std::string& map) {
  pugi::xml_document xml;
  xml.load_string(map.c_str(), pugi::parse_default | pugi::parse_declaration);
  if (xml.select_node("//group | //object/text")) throw RoomError("a map with groups or notes is for Tiled alone");
  return xml;
}

// The room as the file has it, without what the game makes of its terrain
std::shared_ptr<const RoomData> bare_room(const std::string& map, const std::string& file) {
  const Room room = room_named("layout");
  parse_room(room, map, file);  // throws now if there is a fault, while the game's own terrain is still set
  set_terrain(nullptr);
  const auto bare = parse_room(room, map, file);
  set_terrain(furnish_room);
  return bare;
}

// ---- From the map to the text ------------------------------------------------------------------

std::string field_text(const std::string& name, const std::string& value) {
  // A value that is empty or has a blank, semicolon, quote or line break goes between quotes, with
  // inner quotes doubled: say "hi" becomes "say ""hi""". A line break turns into a backslash and
  // n, since a thing must stay on one line. words_of undoes both.
  std::string text = value;
  const bool plain = !value.empty() && value.find_first_of(" ;\"\n") == value.npos;
  if (!plain) text = (std::ostringstream() << std::quoted(value, '"', '"')).str();
  for (std::size_t at; (at = text.find('\n')) != text.npos;) text.replace(at, 1, "\\n");
  return " " + name + "=" + text;
}

// Fields named in "but" are left out because the caller writes them in another way. A reference to
// object 12 becomes #12, by which set_property knows it again. A value without an attribute is
// read from the text inside the property.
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
struct Alike {
  std::string name, fields;
  Shape shape;
  std::vector<Stand> stands;
};

// place_of gets all stands that are left and may word several of the first ones as one place. If
// it covers 3 of 5, the loop goes on with the other 2. Without a wording, one thing is written by
// its coordinates, such as @40,64.
void write(const Alike& things, const TerrainText& grid, std::string& text) {
  for (std::span<const Stand> rest = things.stands; !rest.empty();) {
    const Stand& one = rest[0];
    const auto wording = place_of(rest, things.shape, grid);
    text += things.name + " " + (wording ? wording->place : "@" + number_text(one.x) + "," + number_text(one.y));
    // A scale_x of -1 is said by the word "left" alone. With -2, the field scale_x=-2 already has
    // the sign, so "left" is not written too.
    const bool scaled = !wording && std::abs(one.scale_x) != 1;
    if (scaled) text += field_text("scale_x", number_text(one.scale_x));
    if (!wording && one.scale_y != 1) text += field_text("scale_y", number_text(one.scale_y));
    text += (things.shape.left && !scaled ? " left" : "") + things.fields + "\n";
    rest = rest.subspan(wording ? wording->count : 1);
  }
}

std::string layer_text(pugi::xml_node group, const RoomData& room, const TerrainText& grid) {
  const std::string name = group.attribute("name").value();
  const auto layer = std::ranges::find(room.layers, name, &Layer::name);
  // A group that the parsed room has as a layer holds pictures. Any other holds things with a
  // kind.
  const bool decorates = layer != room.layers.end();
  std::string text = "\n" + (decorates ? name : std::string(things_layer)) + ":";
  if (decorates) {
    // The depth comes from the parsed layer, so it is written even if the map does not state it.
    // The property is left out so that it does not appear twice.
    text += field_text("depth", number_text(layer->depth)) + properties_text(group, {"depth"});
    for (pugi::xml_attribute one : group.attributes())
      if (std::ranges::count(layer_attributes, one.name())) text += field_text(one.name(), one.value());
  }
  text += "\n";

  std::vector<Alike> all;
  // Pictures are matched by their order: the layer's decorations must be in the order of the
  // group's objects. Placed things are matched by object number instead.
  std::size_t place = 0;
  for (pugi::xml_node object : group.children("object")) {
    // write adds the scales where they are needed, and the name of a picture's line already says
    // its sprite.
    Alike one{.fields = properties_text(object, {"scale_x", "scale_y", decorates ? "sprite" : ""})};
    auto take = [&](const auto& thing) {
      one.stands = {{thing.x, thing.y, thing.scale_x, thing.scale_y}};
      one.shape.left = thing.scale_x < 0;
      // Tiled turns clockwise, so the sign changes: an angle of 90 becomes rotation=-90.
      // put_things copies that number into the map as it is.
      if (thing.angle) one.fields += field_text("rotation", number_text(-thing.angle));
    };
    if (decorates) {
      const Decoration& picture = layer->decorations[place++];
      one.name = picture.sprite->name;
      one.shape = shape_of(picture.sprite);
      take(picture);
    } else {
      const Placed& thing = *std::ranges::find(room.placed, object.attribute("id").as_int(), &Placed::object);
      if (!thing.kind) throw RoomError("there is no kind " + thing.kind_name);
      // "obj_player1" is written as "player1". kind_of tries the prefix first when it reads the
      // name.
      one.name = thing.kind_name.substr(thing.kind_name.starts_with("obj_") ? 4 : 0);
      one.shape = shape_of(*thing.kind);
      take(thing);
      // The number is written only if a property somewhere in the map refers to this object.
      // Others may get a new number without harm to a reference.
      if (group.select_node(concat("//property[@type='object' and @value=", thing.object, "]").c_str()))
        one.fields += concat(" #", thing.object);
    }
    auto look = [](const Alike& things) { return std::tie(things.name, things.fields, things.shape.left); };
    // Only direct neighbours are joined, which keeps the order of the map. A thing with a number
    // never joins another, as the number is part of its fields.
    if (!all.empty() && look(all.back()) == look(one)) all.back().stands.push_back(one.stands[0]);
    else all.push_back(one);
  }
  for (const Alike& things : all) write(things, grid, text);
  return text;
}

// The terrain with a ruler. To help the reader find his way, it also shows the player and the letters of markers.
std::string grid_text(TerrainText grid, const RoomData& room) {
  // The grid is a copy: these letters must not get into the one by which layout_of words the
  // places.
  for (const Placed& thing : room.placed) {
    // Division rounds towards 0, so an x of -5 would seem to be in column 0. Hence the test of the
    // coordinates themselves below.
    const int column = pixel(thing.x) / cell, row = pixel(thing.y) / cell;
    const bool free = thing.x >= 0 && thing.y >= 0 && row < room.terrain.rows && column < room.terrain.columns &&
                      !room.terrain.tile(column, row);
    if (!free || !thing.kind) continue;
    if (thing.kind->is(DoorMarker::kind)) grid[row][column] = thing.kind_name.back();
    if (thing.kind->is(obj_player1::kind)) grid[row][column] = 'P';
  }
  // The semicolon makes with_layout skip the ruler. Each number begins right above its column:
  // after ";" come 9 blanks, and "10" starts at column 10.
  std::string text = ";";
  for (std::size_t column = 10; static_cast<int>(column) < room.terrain.columns; column += 10)
    text += std::string(column - text.size(), ' ') + std::to_string(column);
  // with_layout cuts a row off at " ;", so the row number is no part of the terrain.
  for (std::size_t row = 0; row < grid.size(); ++row) text += concat("\n", grid[row], " ; ", row);
  return text + "\n";
}

// ---- From the text to the map ------------------------------------------------------------------

// Splits a line into words. Between quotes, blanks and semicolons are plain letters, and two quotes stand for one.
std::vector<std::string> words_of(const std::string& line) {
  std::vector<std::string> words;
  bool quoted = false, within = false;
  for (std::size_t i = 0; i < line.size() && (quoted || line[i] != ';'); ++i) {
    const bool blank = line[i] == ' ' && !quoted;
    // A word also begins with a quote, so "" alone gives an empty word. A quote may open within a
    // word too: name="a b" is the one word name=a b.
    if (!blank && !within) words.emplace_back();
    within = !blank;
    if (quoted && line.compare(i, 2, "\\n") == 0) {
      words.back() += '\n';
      ++i;
    } else if (quoted && line.compare(i, 2, "\"\"") == 0) {
      words.back() += '"';
      ++i;
    } else if (line[i] == '"') {
      quoted = !quoted;
    } else if (!blank) {
      words.back() += line[i];
    }
  }
  if (quoted) throw RoomError("a quote is not closed");
  return words;
}

std::pair<std::string, std::string> field_of(const std::string& word) {
  // The first equals sign divides, so the value may have more of them: a=b=c gives a and b=c.
  const std::size_t equals = word.find('=');
  if (equals == word.npos) throw RoomError("\"" + word + "\" is no field=value");
  return {word.substr(0, equals), word.substr(equals + 1)};
}

// "#12" is an object, but "#112233" is a colour although it has digits only. With at most 5
// digits, the number also fits an int.
bool names_an_object(const std::string& word) {
  constexpr std::size_t shortest_colour = 7;
  return word.size() > 1 && word.size() < shortest_colour && word[0] == '#' &&
         word.find_first_not_of("0123456789", 1) == word.npos;
}

void set_property(pugi::xml_node of, const std::string& name, const std::string& value) {
  pugi::xml_node properties = of.child("properties") ? of.child("properties") : of.prepend_child("properties");
  // A property that is set again replaces the old one, so the last value wins. If there is none,
  // pugixml removes nothing.
  properties.remove_child(properties.find_child_by_attribute("name", name.c_str()));
  pugi::xml_node property = properties.append_child("property");
  property.append_attribute("name") = name.c_str();
  const bool object = names_an_object(value);  // "#12", of which the map keeps the number
  if (object) property.append_attribute("type") = "object";
  property.append_attribute("value") = value.substr(object ? 1 : 0).c_str();
}

// Builds the map's properties and object groups from the lines of a text. The constructor removes
// the old ones, take must get the lines in their order because a heading holds for the lines after
// it, and finish comes last, once all numbers in use are known. The grid is kept by reference and
// must outlive the writer.
class MapWriter {
 public:
  MapWriter(pugi::xml_node map, const TerrainText& grid) : map_(map), grid_(grid) {
    // remove_child takes away one group at a time and returns false when none is left.
    while (map.remove_child("objectgroup")) {}
    map.remove_child("properties");
    // New groups count on from the highest number among the layers that stay, such as the terrain.
    for (pugi::xml_node layer : map.children()) layers_ = std::max(layers_, layer.attribute("id").as_int());
  }

  void take(const std::vector<std::string>& words) {
    // A line that begins with a field belongs to the map itself, wherever it stands.
    if (words[0].find('=') != std::string::npos) {
      for (const std::string& word : words) {
        const auto [name, value] = field_of(word);
        set_property(map_, name, value);
      }
      return;
    }
    const auto colon = std::ranges::find_if(words, [](const std::string& word) { return word.ends_with(':'); });
    // A layer's name may have blanks, as in "far trees:", so the colon need not end the first
    // word. But a field's value may end with a colon too, and so a line that begins with a known
    // kind or picture is no heading unless that first word has the colon.
    const bool names_a_layer = colon == words.begin() || (colon != words.end() && !is_thing(words[0]));
    if (names_a_layer) begin_layer(words, colon);
    else put_things(words);
  }

  // Things that others refer to keep their numbers. All others get free ones.
  void finish() {
    // Without any heading or thing, the map still gets an empty group.
    if (!group_) add_layer(std::string(things_layer));
    int next = 0;
    // put_things gave these the number 0 for the time being. If the text uses #2 and three things
    // have no number, they get 1, 3 and 4, and the next free number is 5.
    for (const pugi::xpath_node& object : map_.select_nodes("objectgroup/object[@id=0]")) {
      while (numbers_.contains(++next)) {}
      object.node().attribute("id") = next;
    }
    map_.attribute("nextobjectid") = std::max(next, numbers_.empty() ? 0 : *numbers_.rbegin()) + 1;
    map_.attribute("nextlayerid") = layers_ + 1;
  }

 private:
  using Words = std::vector<std::string>;
  static const Kind* kind_of(const std::string& name) {
    return kind_named("obj_" + name) ? kind_named("obj_" + name) : kind_named(name);
  }
  static bool is_thing(const std::string& name) { return kind_of(name) || sprite_named(name); }

  void add_layer(const std::string& name) {
    group_ = map_.append_child("objectgroup");
    group_.append_attribute("id") = ++layers_;
    group_.append_attribute("name") = name.c_str();
  }

  void begin_layer(const Words& words, Words::const_iterator colon) {
    std::string name;
    for (auto word = words.begin(); word <= colon; ++word) name += (name.empty() ? "" : " ") + *word;
    // Removes the colon, which came along with the last word of the name.
    name.pop_back();
    add_layer(name);
    for (const std::string& word : std::span(colon + 1, words.end())) {
      const auto [field, value] = field_of(word);
      if (std::ranges::count(layer_attributes, field)) group_.append_attribute(field.c_str()) = value.c_str();
      else set_property(group_, field, value);
    }
  }

  void put_things(const Words& words) {
    if (!group_) add_layer(std::string(things_layer));
    // The group decides how a name is read, even if there are both a kind and a picture of that
    // name.
    const bool decorates = group_.attribute("name").value() != things_layer;
    const Kind* kind = decorates ? nullptr : kind_of(words[0]);
    const Sprite picture = decorates ? sprite_named(words[0]) : Sprite();
    if (!kind && !picture) throw RoomError(concat("there is no ", decorates ? "picture " : "kind ", words[0]));
    Shape shape = kind ? shape_of(*kind) : shape_of(picture);
    // This must be known before stands_at gets the shape below.
    shape.left = std::ranges::count(words, "left");

    std::vector<Stand> stands;
    std::vector<std::pair<std::string, std::string>> fields;
    int number = 0;
    for (const std::string& word : std::span(words).subspan(1)) {
      if (names_an_object(word)) number = std::stoi(word.substr(1));
      else if (std::isalpha(word[0]) && word.find('=') != word.npos) fields.push_back(field_of(word));
      else if (word != "left") std::ranges::copy(stands_at(word, shape, grid_), std::back_inserter(stands));
    }
    if (stands.empty()) throw RoomError(words[0] + " has no place");
    // One number cannot go to several things, nor be used twice in a text. "#0" counts as no
    // number.
    if (number && (stands.size() > 1 || !numbers_.insert(number).second))
      throw RoomError("a number is one thing's alone");
    // Each field is tried on an instance built just for this, so a misspelt name is found here,
    // with its line. The rotation is an attribute of the object and not a field of the kind.
    // Fields of pictures are not tried.
    for (const auto& [field, value] : fields)
      if (kind && field != "rotation" && !field.starts_with("early.") &&
          !std::unique_ptr<Instance>(kind->build())->set_field(field, {value}))
        throw RoomError(words[0] + " has no field " + field);

    for (const Stand& stand : stands) {
      pugi::xml_node object = group_.append_child("object");
      // Is 0 without a number. finish looks for that 0.
      object.append_attribute("id") = number;
      if (kind) object.append_attribute("type") = kind->name;
      object.append_attribute("x") = number_text(stand.x).c_str();
      object.append_attribute("y") = number_text(stand.y).c_str();
      if (picture) set_property(object, "sprite", picture->name);
      if (stand.scale_x != 1) set_property(object, "scale_x", number_text(stand.scale_x));
      if (stand.scale_y != 1) set_property(object, "scale_y", number_text(stand.scale_y));
      // Comes after the scales of the stand, so a scale_x that the line states replaces them.
      for (const auto& [field, value] : fields)
        if (field == "rotation") object.append_attribute("rotation") = value.c_str();
        else set_property(object, field, value);
      // Marks the object as a point for Tiled, which has a position but no size.
      object.append_child("point");
    }
  }

  pugi::xml_node map_, group_;
  const TerrainText& grid_;
  int layers_ = 0;
  // The numbers that the text itself gives, which finish must not hand out again.
  std::set<int> numbers_;
};

// The letter of the terrain that "h" or "[h]" names as a place. Any other word gives a dot, which is air.
char letter_in(const std::string& word) {
  // For a longer word such as "left", the dot makes the caller replace dots by dots, which changes
  // nothing.
  if (word.size() == 1) return word[0];
  return word.size() == 3 && word[0] == '[' ? word[1] : '.';
}

std::string text_of(const pugi::xml_document& xml) {
  std::ostringstream out;
  xml.save(out, " ");
  std::string text = out.str();
  for (std::size_t at = 0; (at = text.find(" />\n", at)) != text.npos;) text.erase(at, 1);  // as Tiled writes it
  return text;
}

}  // namespace

std::string layout_of(const std::string& map, const std::string& file) {
  const auto room = bare_room(map, file);
  if (room->terrain.tiles.empty()) throw RoomError(file + " has no terrain");
  const pugi::xml_document xml = xml_of(map);
  const TerrainText grid = terrain_text(room->terrain);
  std::string text = grid_text(grid, *room);
  // The map's own fields come before the first heading. substr drops the blank with which
  // field_text begins.
  if (const std::string own = properties_text(xml.child("map")); !own.empty()) text += "\n" + own.substr(1) + "\n";
  for (pugi::xml_node group : xml.child("map").children("objectgroup")) text += layer_text(group, *room, grid);
  return text;
}

std::string with_layout(const std::string& map, const std::string& file, const std::string& layout) {
  TerrainText grid;
  std::vector<std::pair<int, std::string>> lines;  // those below the terrain, with their line numbers
  std::istringstream in(layout);
  int number = 0;
  bool below = false;
  for (std::string line; ++number, std::getline(in, line);) {
    // Comes before the test for an empty line, so neither the ruler nor a remark ends the terrain.
    if (line.starts_with(';')) continue;
    // Empty lines above the terrain do not count. The first one after it ends it, and from then on
    // this stays true.
    if (line.empty()) below = !grid.empty();
    else if (below) lines.emplace_back(number, line);
    else grid.push_back(line.substr(0, line.find(" ;")));
  }

  pugi::xml_document xml = xml_of(map.empty() ? new_map : map);
  if (const files::Path folder = files::Path(file).parent_path(); map.empty() && folder.is_absolute())
    xml.child("map").child("tileset").attribute("source") =
        files::data("rooms/terrain.tsx").lexically_relative(folder).c_str();
  // Marks are removed from this copy alone. The writer keeps looking in the full grid, so a later
  // line can still name a letter that an earlier one has used.
  TerrainText terrain = grid;
  // A text of terrain alone changes just the tiles of a given map. Its objects stay, since a
  // MapWriter would remove them at once.
  if (!lines.empty() || map.empty()) {
    MapWriter writer(xml.child("map"), grid);
    for (const auto& [at, line] : lines) {
      try {
        const std::vector<std::string> words = words_of(line);
        if (!words.empty()) writer.take(words);
        for (const std::string& word : words) {
          const char letter = letter_in(word);
          // Such a letter is ground as well as a place, so it stays in the terrain. Any other, as
          // the h of "[h]", only marked the place and turns into air.
          const bool is_ground = std::strchr("#/\\=", letter);
          if (is_ground) continue;
          for (std::string& row : terrain) std::ranges::replace(row, letter, '.');
        }
      } catch (const RoomError& error) {
        // Adds the line's number in the whole text, in which remarks and empty lines count too.
        throw RoomError(concat("line ", at, ": ", error.what()));
      }
    }
    writer.finish();
  }
  const std::string text = with_tiles(text_of(xml), file, terrain_layer(terrain));
  parse_room(room_named("layout"), text, file);  // throws if the game could not read it
  return text;
}
