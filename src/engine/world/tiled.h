#pragma once
// Maps of the Tiled editor: what the files that read and write them share.

#include <pugixml.hpp>

#include <functional>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/room.h"

namespace tiled {

// Tiled keeps the turns of a tile in the upper four bits of its number, each one bit higher than in `tile_turns`.
inline constexpr std::uint32_t turn_bits = 0xF0000000;
inline int turns_from_map(std::uint32_t number) { return static_cast<int>(number >> 1) & tile_turns; }
inline std::uint32_t turns_for_map(int tile) { return static_cast<std::uint32_t>(tile & tile_turns) << 1; }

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
std::string stem(std::string_view path);  // a file's name without folders and endings
std::string class_of(pugi::xml_node node);

struct Tileset {
  std::uint32_t first;                   // the map's number for its first tile
  std::string name;
  std::unique_ptr<const Document> file;  // unset if the tileset stands in the map itself
  pugi::xml_node node;
};

// A map that is being read
struct Map : Document {
  Map(Room room, std::string name, std::string content) : Document(std::move(name), std::move(content)), room(room) {}

  void add_tileset(pugi::xml_node node);
  const Tileset* tileset_of(std::uint32_t tile) const;  // nullptr if it belongs to none

  // Hands each property of a node to `take`, which says whether it knows the name.
  using Take = std::function<bool(const std::string& name, const FieldText& text)>;
  void read_properties(const Document& document, pugi::xml_node of, const Take& take);

  Room room;
  std::vector<Tileset> tilesets;
  std::set<int> objects;  // the numbers of those that were read
  // Properties that name an object: its number, and the property. There must be such an object in the end.
  std::vector<std::pair<int, pugi::xml_node>> named;
};

// A layer or group adds its own place and opacity to those of the group around it.
struct Group {
  double x = 0, y = 0, alpha = 1;
  bool visible = true;
};

// ---- Objects, see tiled_objects.cpp ------------------------------------------------------------

// Pictures without a class are decorations, and lie in a layer of their own.
bool holds_decorations(const Map& map, pugi::xml_node layer);
Decoration read_decoration(Map& map, pugi::xml_node object);
Placed read_placed(Map& map, pugi::xml_node object, const Group& around);

}  // namespace tiled
