// Writes new tiles into the text of a map, and leaves everything else as its author has written it.

#include <algorithm>

#include "engine/world/tiled.h"

namespace {

using tiled::Document;

// The text of a map, in which parts of some nodes are replaced. A node's place is known from the old text, so the last
// node has to be changed first: what stands before it is then still in its place.
class MapText {
 public:
  explicit MapText(const Document& document) : document_(document), text_(document.text) {}
  const std::string& text() const { return text_; }

  void set_size(pugi::xml_node node, int columns, int rows) {
    set_number(node, "width", columns);
    set_number(node, "height", rows);
  }
  void set_tiles(pugi::xml_node layer, const std::string& csv) {
    const std::size_t tag = place_of(layer.child("data")) - 1;  // with the "<" before its name
    replace(tag, find("</data>", tag), "<data encoding=\"csv\">\n" + csv);
  }

 private:
  static std::size_t place_of(pugi::xml_node node) { return node.offset_debug(); }  // where its name begins
  void set_number(pugi::xml_node node, const std::string& attribute, int value) {
    const std::size_t from = find("\"", find(" " + attribute + "=\"", place_of(node))) + 1;
    replace(from, find("\"", from), std::to_string(value));
  }
  std::size_t find(std::string_view wanted, std::size_t from) const {
    const std::size_t found = text_.find(wanted, from);
    if (found == text_.npos) document_.fail(document_.xml.child("map"), "is not written as the editor does it");
    return found;
  }
  void replace(std::size_t from, std::size_t to, const std::string& by) { text_.replace(from, to - from, by); }

  const Document& document_;
  std::string text_;
};

// Writes the cells of a layer as Tiled does: a line for each row, with a comma after every cell but the last.
template <class Number>
std::string csv_of(int columns, int rows, Number number) {
  std::string text;
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      if (column > 0) text += ",";
      else if (row > 0) text += ",\n";
      text += std::to_string(number(column, row));
    }
  return text + "\n";
}

// The map's number for the first tile of a tileset
std::uint32_t first_tile(const Document& document, pugi::xml_node map, const std::string& tileset) {
  std::uint32_t first = 0;
  for (pugi::xml_node set : map.children("tileset"))
    if (set.attribute("name").value() == tileset || tiled::stem(set.attribute("source").value()) == tileset)
      first = set.attribute("firstgid").as_uint();
  if (!first) document.fail(map, "lacks the tileset " + tileset);
  return first;
}

// The tiles of a layer that keeps them, in a map that becomes as large as `wanted`
std::string resized_tiles(const Document& document, pugi::xml_node map, pugi::xml_node layer, const Layer& wanted) {
  const int columns = document.get(map, "width", 0), rows = document.get(map, "height", 0);
  const auto old = tiled::read_tile_data(layer.child("data"), static_cast<std::size_t>(columns) * rows);
  return csv_of(wanted.columns, wanted.rows, [&](int column, int row) {
    return column < columns && row < rows ? old[row * columns + column] : 0;
  });
}

}  // namespace

std::string with_tiles(const std::string& map, const std::string& file, const Layer& wanted) {
  const Document document(file, map);
  const pugi::xml_node root = document.xml.child("map");
  const std::uint32_t first = first_tile(document, root, wanted.tileset);
  const std::string new_tiles = csv_of(wanted.columns, wanted.rows, [&](int column, int row) {
    return tiled::tile_for_map(wanted.tile(column, row), first);
  });

  MapText text(document);
  bool is_found = false;
  pugi::xpath_node_set layers = root.select_nodes(".//layer");
  layers.sort(/*reverse=*/true);  // the last one first, see MapText
  for (const pugi::xpath_node& found : layers) {
    const pugi::xml_node layer = found.node();
    const bool is_wanted = layer.attribute("name").value() == wanted.name;
    text.set_tiles(layer, is_wanted ? new_tiles : resized_tiles(document, root, layer, wanted));
    text.set_size(layer, wanted.columns, wanted.rows);
    is_found |= is_wanted;
  }
  if (!is_found) document.fail(root, "has no layer \"" + wanted.name + "\"");
  text.set_size(root, wanted.columns, wanted.rows);
  return text.text();
}
