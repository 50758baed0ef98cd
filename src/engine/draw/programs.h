#pragma once
// The programs that the graphics card runs, and the texture units that they read. Only device.cpp and device_pages.cpp
// include this.

namespace draw::device {

inline constexpr int most_pictures = 4;  // that one batch can read

// Texture units. The first ones are those of the pictures.
inline constexpr int pages_unit = most_pictures, colours_unit = most_pictures + 1;
inline constexpr int spare_unit = most_pictures + 2;  // no program reads it

// Programs and their variables, by OpenGL's names for them
struct QuadProgram {
  unsigned name = 0;
  int target_size = -1;
};
struct ShowProgram {
  unsigned name = 0;
  int flip_y = -1;  // 1, or -1 for the window, whose rows OpenGL counts from below
};

// The plain program knows pages and shapes only, and is several times faster on a computer that draws without a
// graphics card.
QuadProgram make_plain_program();
QuadProgram make_full_program();
ShowProgram make_show_program();

}  // namespace draw::device
