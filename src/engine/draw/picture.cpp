// Pictures on the graphics card, into which the game can draw.

#include <algorithm>
#include <vector>

#include "engine/draw/art.h"

namespace draw {

Picture::Picture(int width, int height)
    : texture_(std::make_shared<Texture>(device::possible_side(width), device::possible_side(height))) {}
int Picture::width() const { return texture_ ? texture_->width : 0; }
int Picture::height() const { return texture_ ? texture_->height : 0; }

// The pictures that are being drawn into, the innermost last.
struct Opened {
  Picture picture;                // a copy, so that the picture lasts as long as it is the target
  device::Target target_before;
};
static std::vector<Opened> opened;
Into::Into(Picture& picture) {
  const device::Target before = device::set_target({picture.texture().get(), {}});
  opened.push_back({picture, before});
}
Into::~Into() {
  device::set_target(opened.back().target_before);
  opened.pop_back();
}

Pixels pixels(const Picture& picture) {
  Pixels pixels(picture.width(), picture.height());
  if (ready() && picture) device::read(*picture.texture(), pixels);
  return pixels;
}

}  // namespace draw
