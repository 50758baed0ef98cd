#pragma once
// Pictures of one byte a pixel, with a table of colours: how pages are stored. Also reads and writes PNG files.

#include <cstdint>
#include <string>
#include <vector>

#include "engine/draw.h"

namespace draw {

inline constexpr std::size_t most_colours = 256;

struct Indexed {
  int width = 0, height = 0;
  std::vector<std::uint8_t> rows;  // for each pixel the place of its colour in `colours`
  std::vector<Colour> colours;
};

// Gives the picture a table that begins with these colours. Once the table is full, the nearest colour is taken.
Indexed indexed(const Pixels& pixels, std::vector<Colour> colours = {});

// These throw a std::runtime_error if the file cannot be used.
Pixels read_png(const std::string& file);
Indexed read_indexed_png(const std::string& file);  // fast if the file has a table of colours
void save_png(const Indexed& picture, const std::string& file);

}  // namespace draw
