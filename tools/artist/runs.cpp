#include "runs.h"

#include <algorithm>

Runs::Runs(const draw::Pixels& pixels, const Spot& part) {
  for (int y = 0; y < part.height; ++y) {
    const Colour* pixel = &pixels.rows[static_cast<std::size_t>(part.top + y) * pixels.width + part.left];
    for (const Colour* end = pixel + part.width; pixel != end;) {
      const Colour* next = std::find_if(pixel, end, [=](Colour other) { return other != *pixel; });
      runs_.push_back({*pixel, static_cast<std::uint16_t>(next - pixel)});
      pixel = next;
    }
  }
  runs_.shrink_to_fit();
}

void Runs::lay_on(draw::Pixels& page, const Spot& spot) const {
  auto run = runs_.begin();
  for (int y = spot.top; y < spot.top + spot.height; ++y) {
    int x = spot.left;
    while (x < spot.left + spot.width) {
      std::fill_n(&page.at(x, y), run->length, run->colour);
      x += run->length;
      ++run;
    }
  }
}
