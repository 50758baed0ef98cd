#pragma once
// Pixels that wait for their page. Flat colours come in long runs, so thousands of pictures take little memory.

#include <cstdint>
#include <vector>

#include "engine/draw.h"
#include "packing.h"

class Runs {
 public:
  Runs() = default;
  Runs(const draw::Pixels& pixels, const Spot& part);
  void lay_on(draw::Pixels& page, const Spot& spot) const;  // as large as that part was

 private:
  struct Run {  // within a row
    Colour colour;
    std::uint16_t length;
  };
  std::vector<Run> runs_;
};
