// The parts of a Tiled map: its text, its tilesets and the properties of its nodes.

#include "engine/world/tiled.h"

#include <algorithm>

#include "engine/files.h"
#include "engine/world/world_inside.h"

namespace tiled {

Document::Document(std::string name, std::string content) : file(std::move(name)), text(std::move(content)) {
  // Parses a copy, so `text` stays as it was and `fail` can count its line breaks.
  const pugi::xml_parse_result result = xml.load_buffer(text.data(), text.size());
  if (!result) fail(result.offset, result.description());
}
void Document::fail(std::ptrdiff_t offset, const std::string& what) const {
  const auto end = text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, static_cast<std::ptrdiff_t>(text.size()));
  throw RoomError(file + ":" + std::to_string(1 + std::count(text.begin(), end, '\n')) + ": " + what);
}
void Document::fail(pugi::xml_node at, const std::string& what) const {
  // Climbs from a property, for example, to the object that holds it. Outside of objects this ends
  // at a null node, whose id reads as empty.
  pugi::xml_node object = at;
  while (object && object.name() != std::string_view("object")) object = object.parent();
  const std::string number = object.attribute("id").value();
  fail(at.offset_debug(), number.empty() ? what : "object " + number + ": " + what);
}

std::string stem(std::string_view path) {
  // Without a slash, npos + 1 is 0 and nothing is removed. The name ends at its first dot:
  // "a/b.c.png" gives "b".
  path.remove_prefix(path.find_last_of("/\\") + 1);
  return std::string(path.substr(0, path.find('.')));
}
std::string class_of(pugi::xml_node node) {
  const char* name = node.attribute("class").value();
  return *name ? name : node.attribute("type").value();  // the name depends on Tiled's version
}

// Reads a tileset's own file, which lies in rooms/ as the maps do.
static std::unique_ptr<const Document> read_tileset(const Map& map, pugi::xml_node node, const std::string& source) {
  const files::Path path = (files::Path(map.file).parent_path() / source).lexically_normal();
  // A path outside of rooms/ starts with ".." here, and one that cannot be compared is empty.
  // Normalizing first resolves any ".." in `source`.
  const files::Path inside = path.lexically_relative(files::data("rooms").lexically_normal());
  if (inside.empty() || *inside.begin() == "..") map.fail(node, "the tileset has to lie in rooms/");
  files::Text read = files::read(path);
  if (read.found != files::Found::whole) map.fail(node, "there is no tileset " + source + " " + read.fault);
  return std::make_unique<const Document>(path.string(), std::move(read.text));
}

void Map::add_tileset(pugi::xml_node node) {
  Tileset set{.first = static_cast<std::uint32_t>(get(node, "firstgid", 0)), .node = node};
  if (const std::string source = node.attribute("source").value(); !source.empty()) {
    set.file = read_tileset(*this, node, source);
    // This node points into the document that `set.file` owns. The document stays in place on the
    // heap when the Tileset moves into the vector, so the node remains valid.
    set.node = set.file->xml.child("tileset");
  }
  set.name = set.node.attribute("name").value();
  if (!set.first || set.name.empty()) fail(node, "the tileset has no name or no first tile");
  // `tileset_of` relies on strictly rising first numbers.
  if (!tilesets_.empty() && tilesets_.back().first >= set.first) fail(node, "the tilesets are out of order");
  tilesets_.push_back(std::move(set));
}

// Takes the last tileset that begins at or before the tile. With first numbers 1 and 101, tile 100
// belongs to the first and 150 to the second. Expects a number without turns; 0 finds none.
const Tileset* Map::tileset_of(std::uint32_t tile) const {
  const Tileset* found = nullptr;
  for (const Tileset& set : tilesets_)
    if (set.first <= tile) found = &set;
  return found;
}

bool Map::add_object(int number) {
  return number >= 1 && number < first_added_object && objects_.insert(number).second;
}

// Returns the identity of the object with this number, or none for 0. `check_named_objects` later looks for it.
Id Map::note_named_object(pugi::xml_node property, const FieldText& number) {
  int object = 0;
  read_field(number, object);
  if (!object) return {};
  // The object may stand further down in the map, so its number can be checked only after all
  // layers are read.
  named_objects_.emplace_back(object, property);
  return placed_id(room_.name(), object);
}
void Map::check_named_objects() const {
  for (const auto& [number, property] : named_objects_)
    if (!objects_.contains(number)) fail(property, "names object " + std::to_string(number) + ", which is not there");
}

void Map::read_properties(const Document& document, pugi::xml_node of, const Take& take) {
  for (pugi::xml_node property : of.child("properties").children("property")) {
    const std::string name = property.attribute("name").value(), type = property.attribute("type").value();
    const pugi::xml_attribute value = property.attribute("value");
    // Tiled writes a text of several lines as the content of the node, without a value attribute.
    FieldText text{value ? value.value() : property.text().get(), {}};
    try {
      if (type == "class") throw RoomError("is a class with members, which no field here can be");
      if (type == "object") text.object = note_named_object(property, text);
      if (!take(name, text)) throw RoomError("is unknown here");
    } catch (const RoomError& error) {
      // Adds the place to what `take` or the checks above threw. `document` may be a tileset's own
      // file, not the map.
      document.fail(property, "\"" + name + "\": " + error.what());
    }
  }
}

}  // namespace tiled
