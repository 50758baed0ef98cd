// Writes a text into a map.
//
// The text begins with the terrain, on which letters may mark places. After an empty line, each thing and each layer
// has a line. The head of tools/room tells all that can stand there.
//
//   #........h.
//   #.A..ooo.h.
//   ###########
//
//   theme=pantry
//   doorA A
//   collect o
//   hallway [h] targetRoom=cellar_2

#include <cstring>
#include <set>
#include <sstream>

#include "engine/files.h"
#include "frame/utilities.h"
#include "tools/rooms/layout.h"
#include "tools/rooms/layout_parts.h"
#include "tools/rooms/map_xml.h"
#include "tools/rooms/places.h"

namespace {

constexpr const char* new_map = R"(<?xml version="1.0" encoding="UTF-8"?>
<map version="1.8" tiledversion="1.8.2" orientation="orthogonal" renderorder="right-down" width="1" height="1"
     tilewidth="32" tileheight="32" infinite="0" nextlayerid="2" nextobjectid="1">
 <tileset firstgid="1" source="../terrain.tsx"/>
 <layer id="1" name="terrain" width="1" height="1"><data encoding="csv">0</data></layer>
</map>
)";

void set_property(pugi::xml_node of, const std::string& name, const std::string& value) {
  pugi::xml_node properties = of.child("properties") ? of.child("properties") : of.prepend_child("properties");
  properties.remove_child(properties.find_child_by_attribute("name", name.c_str()));
  pugi::xml_node property = properties.append_child("property");
  property.append_attribute("name") = name.c_str();
  const bool object = names_an_object(value);  // "#12", of which the map keeps the number
  if (object) property.append_attribute("type") = "object";
  property.append_attribute("value") = value.substr(object ? 1 : 0).c_str();
}

class MapWriter {
 public:
  MapWriter(pugi::xml_node map, const TerrainText& grid) : map_(map), grid_(grid) {
    while (map.remove_child("objectgroup")) {}
    map.remove_child("properties");
    for (pugi::xml_node layer : map.children()) layers_ = std::max(layers_, layer.attribute("id").as_int());
  }

  void add_line(const Words& words) {
    switch (sort_of(words)) {
      case about_the_map: return describe_map(words);
      case begins_a_layer: return begin_layer(words);
      case puts_things: return put_things(words);
    }
  }

  // Things that others refer to keep their numbers. All others get free ones.
  void finish() {
    if (!group_) add_layer(std::string(things_layer));
    int next = 0;
    for (const pugi::xpath_node& object : map_.select_nodes("objectgroup/object[@id=0]")) {
      next = free_number_after(next);
      object.node().attribute("id") = next;
    }
    map_.attribute("nextobjectid") = std::max(next, numbers_.empty() ? 0 : *numbers_.rbegin()) + 1;
    map_.attribute("nextlayerid") = layers_ + 1;
  }

 private:
  enum Sort {
    about_the_map,   // theme=pantry width=30
    begins_a_layer,  // Pizza time: depth=140
    puts_things,     // sign 4,2 text="Mind the gap:"
  };
  // Among the words of a layer, the last one of its name ends with a colon. A thing's text may do so, too.
  static Sort sort_of(const Words& words) {
    if (words[0].find('=') != words[0].npos) return about_the_map;
    if (words[0].ends_with(':')) return begins_a_layer;
    const bool has_colon = end_of_name(words) != words.end();
    return has_colon && !is_thing(words[0]) ? begins_a_layer : puts_things;
  }
  static Words::const_iterator end_of_name(const Words& words) {
    return std::ranges::find_if(words, [](const std::string& word) { return word.ends_with(':'); });
  }

  int free_number_after(int number) const {
    ++number;
    while (numbers_.contains(number)) ++number;
    return number;
  }
  static const Kind* kind_of(const std::string& name) {
    return kind_named("obj_" + name) ? kind_named("obj_" + name) : kind_named(name);
  }
  static bool is_thing(const std::string& name) { return kind_of(name) || sprite_named(name); }

  void add_layer(const std::string& name) {
    group_ = map_.append_child("objectgroup");
    group_.append_attribute("id") = ++layers_;
    group_.append_attribute("name") = name.c_str();
  }

  void describe_map(const Words& words) {
    for (const std::string& word : words) {
      const auto [name, value] = field_of(word);
      set_property(map_, name, value);
    }
  }

  void begin_layer(const Words& words) {
    const auto behind_name = end_of_name(words) + 1;
    std::string name = words[0];
    for (const std::string& word : std::span(words.begin() + 1, behind_name)) name += " " + word;
    name.pop_back();  // the colon
    add_layer(name);
    for (const std::string& word : std::span(behind_name, words.end())) {
      const auto [field, value] = field_of(word);
      if (std::ranges::count(layer_attributes, field)) group_.append_attribute(field.c_str()) = value.c_str();
      else set_property(group_, field, value);
    }
  }

  // What a line says of its things
  struct Line {
    const Kind* kind = nullptr;  // of things; pictures have none
    Sprite picture;
    std::vector<Stand> stands;
    std::vector<std::pair<std::string, std::string>> fields;
    int number = 0;  // by which other things name it; 0: none do
  };

  Line read_line(const Words& words) const {
    const bool decorates = group_.attribute("name").value() != things_layer;
    Line line;
    if (decorates) line.picture = sprite_named(words[0]);
    else line.kind = kind_of(words[0]);
    if (!line.kind && !line.picture)
      throw RoomError(concat("there is no ", decorates ? "picture " : "kind ", words[0]));
    Shape shape = line.kind ? shape_of(*line.kind) : shape_of(line.picture);
    shape.mirrored = std::ranges::count(words, "left");

    for (const std::string& word : std::span(words).subspan(1)) {
      if (names_an_object(word)) line.number = std::stoi(word.substr(1));
      else if (std::isalpha(word[0]) && word.find('=') != word.npos) line.fields.push_back(field_of(word));
      else if (word != "left") std::ranges::copy(stands_at(word, shape, grid_), std::back_inserter(line.stands));
    }
    if (line.stands.empty()) throw RoomError(words[0] + " has no place");
    return line;
  }

  static bool has_field(const Kind& kind, const std::string& field, const std::string& value) {
    const bool is_for_all = field == "rotation" || field.starts_with("early.");
    if (is_for_all) return true;
    const std::unique_ptr<Instance> trial(kind.build());  // only an instance knows which fields it takes
    return trial->set_field(field, {value});
  }

  void put_things(const Words& words) {
    if (!group_) add_layer(std::string(things_layer));
    const Line line = read_line(words);
    if (line.number) {
      const bool is_free = numbers_.insert(line.number).second;
      if (line.stands.size() > 1 || !is_free) throw RoomError("a number is one thing's alone");
    }
    for (const auto& [field, value] : line.fields)
      if (line.kind && !has_field(*line.kind, field, value)) throw RoomError(words[0] + " has no field " + field);
    for (const Stand& stand : line.stands) add_object(line, stand);
  }

  void add_object(const Line& line, const Stand& stand) {
    pugi::xml_node object = group_.append_child("object");
    object.append_attribute("id") = line.number;
    if (line.kind) object.append_attribute("type") = line.kind->name;
    object.append_attribute("x") = number_text(stand.x).c_str();
    object.append_attribute("y") = number_text(stand.y).c_str();
    if (line.picture) set_property(object, "sprite", line.picture->name);
    if (stand.scale_x != 1) set_property(object, "scale_x", number_text(stand.scale_x));
    if (stand.scale_y != 1) set_property(object, "scale_y", number_text(stand.scale_y));
    for (const auto& [field, value] : line.fields)
      if (field == "rotation") object.append_attribute("rotation") = value.c_str();
      else set_property(object, field, value);
    object.append_child("point");
  }

  pugi::xml_node map_, group_;
  const TerrainText& grid_;
  int layers_ = 0;
  std::set<int> numbers_;
};

// The letter of the terrain that "h" or "[h]" names as a place. Any other word gives a dot, which is air.
char letter_in(const std::string& word) {
  if (word.size() == 1) return word[0];
  return word.size() == 3 && word[0] == '[' ? word[1] : '.';
}

// Takes the letters away that only mark the places of a line's things.
void clear_markers(TerrainText& terrain, const Words& words) {
  for (const std::string& word : words) {
    const char letter = letter_in(word);
    const bool is_ground = std::strchr("#/\\=", letter);
    if (is_ground) continue;
    for (std::string& row : terrain) std::ranges::replace(row, letter, '.');
  }
}

// A map without anything, for a file that does not exist yet. An absolute path may lie in any folder.
pugi::xml_document empty_map(const files::Path& file) {
  pugi::xml_document xml = xml_of(new_map);
  const files::Path folder = file.parent_path();
  if (folder.is_absolute())
    xml.child("map").child("tileset").attribute("source") =
        files::data("rooms/terrain.tsx").lexically_relative(folder).c_str();
  return xml;
}

std::string text_of(const pugi::xml_document& xml) {
  std::ostringstream out;
  xml.save(out, " ");
  return with_all_replaced(out.str(), " />\n", "/>\n");  // as Tiled writes it
}

}  // namespace

std::string with_layout(const std::string& map, const std::string& file, const std::string& layout) {
  const auto [grid, lines] = parts_of(layout);
  pugi::xml_document xml = map.empty() ? empty_map(file) : xml_of(map);
  TerrainText terrain = grid;
  if (!lines.empty() || map.empty()) {
    MapWriter writer(xml.child("map"), grid);
    for (const auto& [at, line] : lines) {
      try {
        const Words words = words_of(line);
        if (!words.empty()) writer.add_line(words);
        clear_markers(terrain, words);
      } catch (const RoomError& error) {
        throw RoomError(concat("line ", at, ": ", error.what()));
      }
    }
    writer.finish();
  }
  const std::string text = with_tiles(text_of(xml), file, terrain_layer(terrain));
  parse_room(room_named("layout"), text, file);  // throws if the game could not read it
  return text;
}
