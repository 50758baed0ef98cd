#pragma once
// Maps of the Tiled editor: what the files that read and write them share.

#include <pugixml.hpp>

#include <cstddef>
#include <cstdint>
#include <functional>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/room_data.h"

namespace tiled {

// An XML file, in which every complaint names its place
struct Document {
  std::string file, text;
  pugi::xml_document xml;

  Document(std::string name, std::string content);
  [[noreturn]] void fail(std::ptrdiff_t offset, const std::string& what) const;  // throws a RoomError
  [[noreturn]] void fail(pugi::xml_node at, const std::string& what) const;      // names the object around it, too

  // Reads an attribute in the type of `otherwise`, which is returned if there is none.
  template <class T>
  T get(pugi::xml_node node, const char* name, T otherwise) const {
    T value = otherwise;
    try {
      if (const pugi::xml_attribute found = node.attribute(name)) read_field(FieldText{found.value(), {}}, value);
    } catch (const RoomError& error) {
      fail(node, std::string(name) + ": " + error.what());
    }
    return value;
  }
};
std::string stem(std::string_view path);  // a file's name without folders and endings
std::string class_of(pugi::xml_node node);

struct Tileset {
  std::uint32_t first;                   // the map's number for its first tile
  std::unique_ptr<const Document> file;  // unset if the tileset stands in the map itself
  pugi::xml_node node;
  std::string name;
};

// A map that is being read. It knows its tilesets, and checks that objects name only objects that are there.
class Map : public Document {
 public:
  Map(Room room, std::string name, std::string content) : Document(std::move(name), std::move(content)), room_(room) {}

  void add_tileset(pugi::xml_node node);
  const Tileset* tileset_of(std::uint32_t tile) const;  // nullptr if it belongs to none

  bool add_object(int number);  // false if no object can have this number, or another one has it
  void check_named_objects() const;

  // Hands each property of a node to `take`, which says whether it knows the name.
  using Take = std::function<bool(const std::string& name, const FieldText& text)>;
  void read_properties(const Document& document, pugi::xml_node of, const Take& take);

 private:
  Id note_named_object(pugi::xml_node property, const FieldText& number);

  Room room_;
  std::vector<Tileset> tilesets_;
  std::set<int> objects_;                                      // the numbers of those that were read
  std::vector<std::pair<int, pugi::xml_node>> named_objects_;  // a number, and the property that names the object
};

// What a layer takes over from the groups around it: the sum of their places, and the product of their opacities
struct Group {
  double x = 0, y = 0, alpha = 1;
  bool visible = true;
};

// ---- Tiles, see tiled_tiles.cpp ----------------------------------------------------------------

// A map counts its tiles through all of its tilesets, a Layer those of one tileset, whose first tile is `first` in the
// map. Both keep the turns of a tile in the upper bits of its number, and 0 is an empty cell.
std::uint32_t without_turns(std::uint32_t number);  // of a map
int tile_from_map(std::uint32_t number, std::uint32_t first);
std::uint32_t tile_for_map(int tile, std::uint32_t first);

// Reads the numbers of so many cells, which stand in the map as text, or packed. Throws a RoomError.
std::vector<std::uint32_t> read_tile_data(pugi::xml_node data, std::size_t cells);

// ---- Objects, see tiled_objects.cpp ------------------------------------------------------------

// Pictures without a class are decorations, and lie in a layer of their own.
bool holds_decorations(const Map& map, pugi::xml_node layer);
Decoration read_decoration(Map& map, pugi::xml_node object);
Placed read_placed(Map& map, pugi::xml_node object, const Group& around);

}  // namespace tiled
