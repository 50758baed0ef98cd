/*
 * Builds the mask with which Cutout::draw trims a picture to a shape, and tiles sprites for what
 * lies behind it. The mask is kept between draws and made anew by cut when the shape changes;
 * clear_around must run after the picture behind has been drawn.
 */
#include "presentation/scenery/cutout.h"

#include "frame/utilities.h"

void Cutout::cut(const Shape& shape) {
  const bool is_cut = shape == shape_ && around_;
  if (is_cut) return;
  shape_ = shape;
  const Sprite sprite = shape.sprite;
  const int width = static_cast<int>(std::ceil(sprite->width * shape.scale_x));
  const int height = static_cast<int>(std::ceil(sprite->height * shape.scale_y));
  around_ = draw::Picture(width, height);
  seen_ = draw::Picture(width, height);

  draw::Into into(around_);  // white, with a hole of the shape
  draw::clear(white);
  const draw::With with({.blend = draw::Blend::subtract});
  // Drawn at its scaled origin, so that the sprite's upper left corner lands on 0, 0 of the mask.
  draw::sprite(sprite, shape.frame, sprite->origin_x * shape.scale_x, sprite->origin_y * shape.scale_y,
               {.scale_x = shape.scale_x, .scale_y = shape.scale_y});
}

// Subtracts white from all that lies around the shape, so that nothing is left of it.
void Cutout::clear_around() const {
  const draw::With with({.blend = draw::Blend::subtract});
  draw::picture(around_, 0, 0);
}

void fill_with(Sprite sprite, double frame, Point from, double width, double height) {
  if (!sprite->width || !sprite->height) return;
  // Starts up to one copy before the edge, so no gap is left: with from.x 70 and width 64, left is
  // 6 - 64 = -58.
  const double left = cycle(from.x, 0, sprite->width) - sprite->width;
  const double top = cycle(from.y, 0, sprite->height) - sprite->height;
  draw::sprite_tiled(sprite, frame, left, top, width - left, height - top);
}
