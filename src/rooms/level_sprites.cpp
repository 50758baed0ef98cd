#include "rooms/level_sprites.h"

#include <algorithm>
#include <cstdio>
#include <deque>
#include <fstream>
#include <set>
#include <stdexcept>

#include "engine/files.h"

SpriteInfo sprite_of_row(const std::string& row, const std::string& file) {
  static std::set<std::string> names;  // the texts to which the sprites point, each once
  char name[128], group[128];
  SpriteInfo sprite{};
  // A row: spr_manor_skull  chateaugroup  a skull of bone china  1  64  64  0,0  0,0,63,63
  Box& box = sprite.box;
  const int read = std::sscanf(row.c_str(), "%127s %127s %*[^\t] %d %d %d %d,%d %d,%d,%d,%d", name, group,
                               &sprite.frames, &sprite.width, &sprite.height, &sprite.origin_x, &sprite.origin_y,
                               &box.left, &box.top, &box.right, &box.bottom);
  constexpr int with_box = 11, without_box = 7;  // values in a row, of which the last four are the box
  const bool is_complete = read == with_box || (read == without_box && row.ends_with("\tnone"));
  if (!is_complete || std::min({sprite.frames, sprite.width, sprite.height}) < 1)
    throw std::runtime_error(file + ": \"" + row + "\" is no row of the sprite table");
  sprite.name = names.emplace(name).first->c_str();
  sprite.group = names.emplace(group).first->c_str();
  return sprite;
}

static void add_sprites_of(const files::Path& file, std::vector<Sprite>& table) {
  static std::deque<SpriteInfo> known;  // the sprites point into these as long as the game runs
  std::ifstream rows(file);
  std::string row;
  std::getline(rows, row);  // the names of the columns
  while (std::getline(rows, row)) {
    SpriteInfo& sprite = known.emplace_back(sprite_of_row(row, file.string()));
    sprite.number = static_cast<int>(table.size()) + 1;  // the first sprite of the table has the number 1
    table.emplace_back(sprite);
  }
}

void add_level_sprites() {
  static std::vector<Sprite> with_levels;
  std::vector<Sprite> table(all_sprites().begin(), all_sprites().end());
  std::error_code no_folder;
  const std::set<files::Path> levels(std::filesystem::directory_iterator(files::data("art/levels"), no_folder), {});
  for (const files::Path& level : levels) add_sprites_of(level / "sprites.tsv", table);
  with_levels = std::move(table);
  set_sprites(with_levels);
}
