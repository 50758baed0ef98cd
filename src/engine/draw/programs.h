#pragma once
// The programs that the graphics card runs. Only device.cpp, batch.cpp and device_pages.cpp include this.

namespace draw::device {

// Texture units, from which the programs read
inline constexpr int most_pictures = 4;                 // in one batch: they lie in the units from 0 on
inline constexpr int pages_unit = most_pictures;        // the pages of all sprites
inline constexpr int colours_unit = most_pictures + 1;  // the pages' tables of colours
inline constexpr int spare_unit = most_pictures + 2;    // where new textures are made: no program reads it

// A program and its variable, by OpenGL's numbers for them
struct QuadProgram {
  unsigned name = 0;     // 0: not compiled yet
  int target_size = -1;  // width and height of the target, in pixels
};
struct ShowProgram {
  unsigned name = 0;
  int flip_y = -1;  // whether rows are counted from above or below
};

// The plain program knows pages and shapes only, and is several times faster on a computer that draws without a
// graphics card.
QuadProgram make_plain_program();
QuadProgram make_full_program();
ShowProgram make_show_program();  // shows the world and the screen layer in the window

}  // namespace draw::device
