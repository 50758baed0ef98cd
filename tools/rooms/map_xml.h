#pragma once
// Common to reading and writing a map of the Tiled editor

#include <pugixml.hpp>

#include <string>
#include <string_view>

#include "engine/room.h"

inline constexpr std::string_view things_layer = "things";
// What a layer has as attributes. All else that a layout says of it becomes a property.
inline constexpr std::string_view layer_attributes[] = {"tintcolor", "opacity", "visible", "offsetx", "offsety"};

inline pugi::xml_document xml_of(const std::string& map) {
  pugi::xml_document xml;
  const pugi::xml_parse_result read = xml.load_string(map.c_str(), pugi::parse_default | pugi::parse_declaration);
  if (!read) throw RoomError(std::string("the map is damaged: ") + read.description());
  if (xml.select_node("//group | //object/text")) throw RoomError("a map with groups or notes is for Tiled alone");
  return xml;
}

inline std::string with_all_replaced(std::string text, std::string_view old, std::string_view by) {
  for (std::size_t at = text.find(old); at != text.npos; at = text.find(old, at + by.size()))
    text.replace(at, old.size(), by);
  return text;
}
