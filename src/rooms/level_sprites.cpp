#include "rooms/level_sprites.h"

#include <array>
#include <deque>
#include <fstream>
#include <set>
#include <sstream>
#include <stdexcept>
#include <vector>

#include "engine/files.h"
#include "frame/utilities.h"

// What the sprites point to, for as long as the game runs
struct KeptSprites {
  std::set<std::string> texts;
  std::deque<SpriteInfo> rows;
  std::vector<Sprite> table;
};
static KeptSprites& kept() {
  static KeptSprites all;
  return all;
}

// Reads whole numbers that are parted by commas. Throws if there are more or fewer than `count`.
template <std::size_t count>
static std::array<int, count> numbers_in(const std::string& cell) {
  std::array<int, count> numbers{};
  std::istringstream text(cell + ',');
  for (int& number : numbers) {
    char comma = 0;
    text >> number >> comma;
    if (comma != ',') throw std::invalid_argument(cell);
  }
  if (text.peek() != EOF) throw std::invalid_argument(cell);
  return numbers;
}

static int size_in(const std::string& cell) {
  const int size = numbers_in<1>(cell)[0];
  if (size < 1) throw std::invalid_argument(cell);
  return size;
}

// A row: spr_manor_skull  chateaugroup  a skull of bone china  1  64  64  0,0  0,0,63,63
static SpriteInfo read_row(const std::vector<std::string>& cells) {
  enum { name, group, depicts, frames, width, height, origin, box };
  SpriteInfo sprite{};
  sprite.frames = size_in(cells.at(frames));
  sprite.width = size_in(cells.at(width));
  sprite.height = size_in(cells.at(height));
  const auto [origin_x, origin_y] = numbers_in<2>(cells.at(origin));
  sprite.origin_x = origin_x;
  sprite.origin_y = origin_y;
  if (cells.at(box) != "none") {
    const auto [left, top, right, bottom] = numbers_in<4>(cells.at(box));
    sprite.box = {left, top, right, bottom};
  }
  sprite.name = kept().texts.emplace(cells.at(name)).first->c_str();
  sprite.group = kept().texts.emplace(cells.at(group)).first->c_str();
  return sprite;
}

SpriteInfo sprite_of_row(const std::string& row, const std::string& file) {
  try {
    return read_row(string_split(row + '\t', '\t'));  // each cell ends with a tab
  } catch (const std::logic_error&) {  // a missing cell, or a faulty one
    throw std::runtime_error(file + ": \"" + row + "\" is no row of the sprite table");
  }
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
