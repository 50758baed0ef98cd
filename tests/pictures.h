#pragma once
// Pictures that a test makes, packed as the build packs them. They stay until the program ends, so take sprites that no
// other test looks at.

#include <fstream>
#include <string>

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
