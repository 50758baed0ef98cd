#pragma once
// Pictures that a test makes, packed as the build packs them. They stay until the program ends, so take sprites that no
// other test looks at.

#include <fstream>
#include <map>
#include <string>
#include <vector>

#include "engine/draw.h"
#include "engine/files.h"

// Adds a page of pictures to a texture group. `sprites` lists what lies on it: "sprite NAME", and a line for each frame
// with the page (0), left, top, width, height, and the place in the whole frame.
inline void add_page(const std::string& group, const draw::Pixels& page, const std::string& sprites = "") {
  const files::Path folder = files::save_folder() / "pictures" / group;
  std::filesystem::create_directories(folder);
  draw::save_png(page, (folder / "page.png").string());
  std::ofstream(folder / "index.txt")
      << "page page.png " << page.width << " " << page.height << " " << group << "\n" << sprites;
  draw::add_pictures(folder.string());
}

// Pictures as rows of letters, which are easy to compare. `names` says which letter stands for which colour.
using Rows = std::vector<std::string>;
inline Rows letters(const draw::Pixels& pixels, const std::map<char, Colour>& names) {
  Rows rows(pixels.height);
  for (int y = 0; y < pixels.height; ++y)
    for (int x = 0; x < pixels.width; ++x) {
      char letter = '?';
      for (auto [name, colour] : names)
        if (pixels.at(x, y) == colour) letter = name;
      rows[y] += letter;
    }
  return rows;
}
inline draw::Pixels from_letters(const Rows& rows, const std::map<char, Colour>& names) {
  draw::Pixels pixels(static_cast<int>(rows[0].size()), static_cast<int>(rows.size()));
  for (int y = 0; y < pixels.height; ++y)
    for (int x = 0; x < pixels.width; ++x) pixels.at(x, y) = names.at(rows[y][x]);
  return pixels;
}
