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

namespace {

constexpr const char* new_map = R"(<?xml version="1.0" encoding="UTF-8"?>
<map version="1.8" tiledversion="1.8.2" orientation="orthogonal" renderorder="right-down" width="1" height="1"
     tilewidth="32" tileheight="32" infinite="0" nextlayerid="2" nextobjectid="1">
 <tileset firstgid="1" source="../terrain.tsx"/>
 <layer id="1" name="terrain" width="1" height="1"><data encoding="csv">0</data></layer>
</map>
)";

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
