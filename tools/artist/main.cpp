// Draws the game's pictures from the sources in art/:
//
//   artist ART FOLDER                   the sprites that have changed, packed into the pages of FOLDER
//   artist ART --sheet OUT.png WORD...  the sprites whose names contain a word, to look at
//   artist ART --missing                the names of the sprites that are not drawn yet
//
// The sources are Lua. art/shapes.lua says how to draw, art/colours.lua with what.

#include <algorithm>
#include <cstdio>
#include <stdexcept>

#include "changes.h"
#include "sheet.h"

// "Drawn: spr_door spr_key", or of many "Drawn: 2712 sprites"
static void report(const char* done, const std::vector<std::string>& names, const char* what) {
  constexpr std::size_t most_named = 20;
  std::string list;
  for (const std::string& name : names) list += " " + name;
  if (names.empty() || names.size() > most_named) list = " " + std::to_string(names.size()) + " " + what;
  std::printf("%s:%s\n", done, list.c_str());
}

static void build(const std::string& art, const std::string& folder) {
  const Changes changes = draw_changes(art, folder);
  report("Drawn", changes.drawn, "sprites");
  report("Packed", changes.packed, "pages");
}

static void draw_sheet(const std::string& art, const std::string& file, const std::vector<std::string>& words) {
  Script script(art);
  Sheet sheet;
  bool is_empty = true;
  for (const Row& row : script.rows()) {
    if (std::ranges::none_of(words, [&](auto& word) { return row.name.find(word) != row.name.npos; })) continue;
    std::vector<Picture> pictures;
    for (const Drawing& drawing : script.draw(row)) pictures.push_back(draw_picture(drawing, row));
    sheet.add(row, pictures);
    is_empty = false;
  }
  if (is_empty) throw std::runtime_error("no sprite has such a word in its name");
  sheet.save(file);
}

static void list_missing(const std::string& art) {
  const Script script(art);
  for (const std::string& name : script.missing()) std::puts(name.c_str());
}

int main(int count, char** words) try {
  const std::vector<std::string> arguments(words + 1, words + count);
  if (arguments.size() == 2 && arguments[1] == "--missing")
    list_missing(arguments[0]);
  else if (arguments.size() == 2 && !arguments[1].starts_with("-"))
    build(arguments[0], arguments[1]);
  else if (arguments.size() > 3 && arguments[1] == "--sheet")
    draw_sheet(arguments[0], arguments[2], {arguments.begin() + 3, arguments.end()});
  else
    throw std::runtime_error("artist ART FOLDER, artist ART --sheet OUT.png WORD..., or artist ART --missing");
} catch (const std::exception& fault) {
  std::fprintf(stderr, "%s\n", fault.what());
  return 1;
}
