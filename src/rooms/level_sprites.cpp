#include "rooms/level_sprites.h"

#include <algorithm>
#include <cstdio>
#include <deque>
#include <fstream>
#include <set>
#include <stdexcept>

#include "engine/files.h"

SpriteInfo sprite_of_row(const std::string& row, const std::string& file) {
  static std::deque<std::string> words;  // the texts to which the sprites point
  char name[128], group[128];
  SpriteInfo sprite{};
  // A row: spr_manor_skull  chateaugroup  a skull of bone china  1  64  64  0,0  0,0,63,63
  Box& box = sprite.box;
  const int read = std::sscanf(row.c_str(), "%127s %127s %*[^\t] %d %d %d %d,%d %d,%d,%d,%d", name, group,
                               &sprite.frames, &sprite.width, &sprite.height, &sprite.origin_x, &sprite.origin_y,
                               &box.left, &box.top, &box.right, &box.bottom);
  const bool is_complete = read == 11 || (read == 7 && row.ends_with("\tnone"));  // "none": the sprite has no box
  if (!is_complete || std::min({sprite.frames, sprite.width, sprite.height}) < 1)
    throw std::runtime_error(file + ": \"" + row + "\" is no row of the sprite table");
  sprite.name = words.emplace_back(name).c_str();
  sprite.group = words.emplace_back(group).c_str();
  return sprite;
}

void add_level_sprites() {
  static std::deque<SpriteInfo> rows_of_levels;  // the sprites point into these as long as the game runs
  static std::vector<Sprite> with_levels;
  std::vector<Sprite> table(all_sprites().begin(), all_sprites().end());
  std::error_code no_folder;
  const std::set<files::Path> levels(std::filesystem::directory_iterator(files::data("art/levels"), no_folder), {});
  for (const files::Path& level : levels) {
    const files::Path file = level / "sprites.tsv";
    std::ifstream rows(file);
    std::string row;
    std::getline(rows, row);  // the names of the columns
    while (std::getline(rows, row)) {
      SpriteInfo& sprite = rows_of_levels.emplace_back(sprite_of_row(row, file.string()));
      sprite.number = static_cast<int>(table.size()) + 1;
      table.emplace_back(sprite);
    }
  }
  with_levels = std::move(table);
  set_sprites(with_levels);
}
