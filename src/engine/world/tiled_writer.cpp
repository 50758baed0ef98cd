// Writes new tiles into the text of a map, and leaves everything else as its author has written it.

#include <algorithm>
#include <cstring>

#include "engine/world/tile_data.h"
#include "engine/world/tiled.h"

using tiled::Document;

// Writes the cells of a layer as Tiled does: a line for each row, with a comma after every cell but the last.
template <class Number>
static std::string csv_of(int columns, int rows, Number number) {
  std::string text;
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      if (column > 0) text += ",";
      else if (row > 0) text += ",\n";
      text += std::to_string(number(column, row));
    }
  return text + "\n";
}

static std::uint32_t first_tile(const Document& document, pugi::xml_node map, const std::string& tileset) {
  std::uint32_t first = 0;
  for (pugi::xml_node set : map.children("tileset"))
    if (set.attribute("name").value() == tileset || tiled::stem(set.attribute("source").value()) == tileset)
      first = set.attribute("firstgid").as_uint();
  if (!first) document.fail(map, "lacks the tileset " + tileset);
  return first;
}

// The map's number for a tile of a layer, whose tileset begins at `first`
static std::uint32_t number_in_map(int tile, std::uint32_t first) {
  if (!tile) return 0;
  const std::uint32_t place = static_cast<std::uint32_t>(tile & ~tile_turns) - 1;
  return first + place + tiled::turns_for_map(tile);
}

std::string with_tiles(const std::string& map, const std::string& file, const Layer& wanted) {
  const Document document(file, map);
  const pugi::xml_node root = document.xml.child("map");
  const int old_columns = document.get(root, "width", 0), old_rows = document.get(root, "height", 0);
  const std::uint32_t first = first_tile(document, root, wanted.tileset);
  const pugi::xpath_node_set layers = root.select_nodes(".//layer");
  const auto is_wanted = [&](pugi::xpath_node layer) { return layer.node().attribute("name").value() == wanted.name; };
  if (std::none_of(layers.begin(), layers.end(), is_wanted))
    document.fail(root, "has no layer \"" + wanted.name + "\"");

  // Work from the end to the beginning, so that the places in the text before it stay valid.
  std::string text = map;
  auto replace = [&](std::size_t from, std::size_t to, const std::string& by) {
    if (to == text.npos) document.fail(root, "is not written as the editor does it");
    text.replace(from, to - from, by);
  };
  auto resize = [&](pugi::xml_node node) {
    // The height stands behind the width, so it comes first.
    for (auto& [name, value] : {std::pair(" height=\"", wanted.rows), std::pair(" width=\"", wanted.columns)}) {
      const std::size_t from = text.find(name, node.offset_debug()) + std::strlen(name);
      replace(from, text.find('"', from), std::to_string(value));
    }
  };
  // The other layers keep their tiles, but become as large as the wanted one.
  auto new_tiles = [&](pugi::xml_node node) {
    const auto old = tile_data(node.child("data"), static_cast<std::size_t>(old_columns) * old_rows);
    if (is_wanted(node))
      return csv_of(wanted.columns, wanted.rows,
                    [&](int column, int row) { return number_in_map(wanted.tile(column, row), first); });
    return csv_of(wanted.columns, wanted.rows, [&](int column, int row) {
      return column < old_columns && row < old_rows ? old[row * old_columns + column] : 0;
    });
  };
  for (std::size_t i = layers.size(); i-- > 0;) {
    const pugi::xml_node node = layers[i].node();
    const std::size_t from = node.child("data").offset_debug() - 1;  // the `<` before the name
    replace(from, text.find("</data>", from), "<data encoding=\"csv\">\n" + new_tiles(node));
    resize(node);
  }
  resize(root);
  return text;
}
