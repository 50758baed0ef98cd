// Pictures on the graphics card, into which the game can draw.

#include <memory>
#include <vector>

#include "engine/draw/device.h"

namespace draw {

Picture::Picture(int width, int height)
    : texture_(std::make_shared<Texture>(device::possible_side(width), device::possible_side(height))) {}
int Picture::width() const { return texture_ ? texture_->width : 0; }
int Picture::height() const { return texture_ ? texture_->height : 0; }

// What each open `Into` block draws into, the innermost last
struct OpenPicture {
  Picture picture;  // a copy, so that the picture lasts as long as it is the target
  device::Target target_before;
};
static std::vector<OpenPicture> open_pictures;
Into::Into(Picture& picture) {
  open_pictures.push_back({picture, device::set_target({.texture = picture.texture().get()})});
}
Into::~Into() {
  device::set_target(open_pictures.back().target_before);
  open_pictures.pop_back();
}

Pixels pixels(const Picture& picture) {
  Pixels image(picture.width(), picture.height());
  if (ready() && picture) device::read(*picture.texture(), image);
  return image;
}

}  // namespace draw
