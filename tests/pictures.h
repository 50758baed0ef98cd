#pragma once
// Pictures that a test makes: pages of sprites, and small ones that are written as rows of letters.

#include <fstream>
#include <map>
#include <string>
#include <vector>

#include "engine/draw.h"
#include "engine/files.h"

// Adds a page of pictures to a texture group, as the build packs them. `sprites` lists what lies on it: "sprite NAME",
// and a line for each frame with the page (0), left, top, width, height, and the place in the whole frame. The page
// stays until the program ends, so take sprites that no other test looks at.
inline void add_page(const std::string& group, const draw::Pixels& page, const std::string& sprites = "") {
  const files::Path folder = files::save_folder() / "pictures" / group;
  std::filesystem::create_directories(folder);
  draw::save_png(page, (folder / "page.png").string());
  std::ofstream(folder / "index.txt")
      << "page page.png " << page.width << " " << page.height << " " << group << "\n" << sprites;
  draw::add_pictures(folder.string());
}

using Rows = std::vector<std::string>;
using ColourNames = std::map<char, Colour>;  // the letter that stands for each colour

inline char letter_of(const Colour& colour, const ColourNames& names) {
  for (const auto& [letter, named] : names)
    if (named == colour) return letter;
  return '?';
}
inline Rows letters(const draw::Pixels& pixels, const ColourNames& names) {
  Rows rows(pixels.height);
  for (int y = 0; y < pixels.height; ++y)
    for (int x = 0; x < pixels.width; ++x) rows[y] += letter_of(pixels.at(x, y), names);
  return rows;
}
inline draw::Pixels from_letters(const Rows& rows, const ColourNames& names) {
  draw::Pixels pixels(static_cast<int>(rows[0].size()), static_cast<int>(rows.size()));
  for (int y = 0; y < pixels.height; ++y)
    for (int x = 0; x < pixels.width; ++x) pixels.at(x, y) = names.at(rows[y][x]);
  return pixels;
}
