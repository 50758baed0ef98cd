#pragma once
// Writes the lines of a layout into a map of the Tiled editor.

#include <pugixml.hpp>

#include <set>

#include "tools/rooms/layout_parts.h"

struct Placement;

class MapWriter {
 public:
  // Removes everything but the terrain from the map. `grid` is the terrain with the letters that mark places.
  MapWriter(pugi::xml_node map, const TerrainText& grid);
  void add_line(const Words& words);  // throws a RoomError if the line is wrong
  void finish();  // things that others refer to keep their numbers, all others get free ones

 private:
  struct Line;  // what a line says of its things
  Line read_line(const Words& words) const;
  void describe_map(const Words& words);
  void begin_layer(const Words& words);
  void put_things(const Words& words);
  void add_layer(const std::string& name);
  void add_object(const Line& line, const Placement& place);

  pugi::xml_node map_;
  pugi::xml_node group_;  // the layer to which the next things belong
  const TerrainText& grid_;
  int last_layer_ = 0;     // the highest number of a layer
  std::set<int> numbers_;  // of things that others refer to
};
