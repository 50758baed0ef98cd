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
#include <sstream>

#include "engine/files.h"
#include "frame/utilities.h"
#include "tools/rooms/layout.h"
#include "tools/rooms/layout_parts.h"
#include "tools/rooms/map_writer.h"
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

// A map without anything, for a file that does not exist yet. An absolute path may lie in any folder.
pugi::xml_document empty_map(const files::Path& file) {
  pugi::xml_document xml = xml_of(new_map);
  const files::Path folder = file.parent_path();
  if (folder.is_absolute())
    xml.child("map").child("tileset").attribute("source") =
        files::data("rooms/terrain.tsx").lexically_relative(folder).c_str();
  return xml;
}

// Puts the layout's things and layers in the place of the map's own.
void replace_things(pugi::xml_node map, const Layout& layout) {
  MapWriter writer(map, layout.grid);
  for (const auto& [number, text] : layout.lines) {
    try {
      const Words words = words_of(text);
      if (!words.empty()) writer.add_line(words);
    } catch (const RoomError& error) {
      throw RoomError(concat("line ", number, ": ", error.what()));
    }
  }
  writer.finish();
}

// Takes the letters away that only mark the places of a line's things.
void clear_markers(TerrainText& terrain, const Words& words) {
  for (const std::string& word : words) {
    const std::optional<char> letter = letter_in(word);
    const bool is_marker = letter && !std::strchr("#/\\=", *letter);  // the others are ground
    if (is_marker)
      for (std::string& row : terrain) std::ranges::replace(row, *letter, '.');
  }
}

// The terrain without the letters that mark places
TerrainText terrain_of(const Layout& layout) {
  TerrainText terrain = layout.grid;
  for (const Layout::Line& line : layout.lines) clear_markers(terrain, words_of(line.text));
  return terrain;
}

std::string text_of(const pugi::xml_document& xml) {
  std::ostringstream out;
  xml.save(out, " ");
  return with_all_replaced(out.str(), " />\n", "/>\n");  // as Tiled writes it
}

}  // namespace

std::string with_layout(const MapFile& map, const std::string& text) {
  const Layout layout = parts_of(text);
  const bool is_new = map.text.empty();
  pugi::xml_document xml = is_new ? empty_map(map.path) : xml_of(map.text);
  const bool keeps_things = !is_new && layout.lines.empty();  // a text of terrain alone
  if (!keeps_things) replace_things(xml.child("map"), layout);
  const std::string result = with_tiles(text_of(xml), map.path, terrain_layer(terrain_of(layout)));
  parse_room(room_named("layout"), result, map.path);  // throws if the game could not read it
  return result;
}
