#include "rooms/level_sprites.h"

#include <algorithm>
#include <cstdio>
#include <deque>
#include <fstream>
#include <set>
#include <stdexcept>

#include "engine/files.h"

// What the sprites point to, for as long as the game runs
struct Kept {
  std::set<std::string> texts;
  std::deque<SpriteInfo> rows;
  std::vector<Sprite> table;
};
static Kept& kept() {
  static Kept all;
  return all;
}

SpriteInfo sprite_of_row(const std::string& row, const std::string& file) {
  char name[128], group[128];
  SpriteInfo sprite{};
  Box& box = sprite.box;
  // A row: spr_manor_skull  chateaugroup  a skull of bone china  1  64  64  0,0  0,0,63,63
  constexpr const char* columns =
      "%127s %127s %*[^\t] "  // name and group; what it depicts is skipped
      "%d %d %d "             // frames, width, height
      "%d,%d "                // origin
      "%d,%d,%d,%d";          // box, or "none"
  const int read = std::sscanf(row.c_str(), columns, name, group, &sprite.frames, &sprite.width, &sprite.height,
                               &sprite.origin_x, &sprite.origin_y, &box.left, &box.top, &box.right, &box.bottom);
  constexpr int with_box = 11, without_box = 7;  // values in a row, of which the last four are the box
  const bool is_complete = read == with_box || (read == without_box && row.ends_with("\tnone"));
  if (!is_complete || std::min({sprite.frames, sprite.width, sprite.height}) < 1)
    throw std::runtime_error(file + ": \"" + row + "\" is no row of the sprite table");
  sprite.name = kept().texts.emplace(name).first->c_str();
  sprite.group = kept().texts.emplace(group).first->c_str();
  return sprite;
}

static void add_sprites_of(const files::Path& file, std::vector<Sprite>& table) {
  std::ifstream rows(file);
  std::string row;
  std::getline(rows, row);  // the names of the columns
  while (std::getline(rows, row)) {
    SpriteInfo& sprite = kept().rows.emplace_back(sprite_of_row(row, file.string()));
    sprite.number = static_cast<int>(table.size()) + 1;  // the first sprite of the table has the number 1
    table.emplace_back(sprite);
  }
}

void add_level_sprites() {
  std::vector<Sprite> table(all_sprites().begin(), all_sprites().end());
  std::error_code no_folder;
  const std::set<files::Path> levels(std::filesystem::directory_iterator(files::data("art/levels"), no_folder), {});
  for (const files::Path& level : levels) add_sprites_of(level / "sprites.tsv", table);
  kept().table = std::move(table);
  set_sprites(kept().table);
}
