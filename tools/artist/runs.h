#pragma once
// Pixels that wait for their page, kept as runs of one colour so that thousands of pictures take little memory.

#include <cstdint>
#include <vector>

#include "engine/draw.h"
#include "packing.h"

class Runs {
 public:
  Runs() = default;
  Runs(const draw::Pixels& pixels, const PatchPlace& part);       // keeps this part of the pixels
  void lay_on(draw::Pixels& page, const PatchPlace& spot) const;  // puts it there; `spot` has the size of `part`

 private:
  struct Run {  // within a row
    Colour colour;
    std::uint16_t length;
  };
  std::vector<Run> runs_;
};
