/*
 * Lays pictures out like text, from left to right in lines, on a sheet of fixed width. For each
 * sprite, it measures the room that all frames need together, writes the name and puts every frame
 * into a cell of that one size. The place reached is kept between calls, so make_room() has to run
 * before anything is drawn there: it may begin a new line, and it adds the pixels.
 */
#include "sheet.h"

#include <algorithm>

#include "engine/draw/letters.h"

static constexpr int gap = 3, name_height = draw::OwnLetter::height + 1;

Sheet::Extent Sheet::extent_of(const Row& row, const std::vector<Picture>& pictures) {
  int left = row.width, top = row.height, right = 0, bottom = 0;
  for (const Picture& picture : pictures) {
    left = std::min(left, picture.x);
    top = std::min(top, picture.y);
    right = std::max(right, picture.x + picture.pixels.width);
    bottom = std::max(bottom, picture.y + picture.pixels.height);
  }
  return {left, top, right - left, bottom - top};
}

void Sheet::add(const Row& row, const std::vector<Picture>& pictures) {
  const Extent extent = extent_of(row, pictures);
  const int cell_width = extent.width + 2 * gap, height = name_height + extent.height + 2 * gap;
  make_room(row.frames * cell_width, height);  // all frames on one line, if it is long enough
  const int name_end = write(row.name);
  for (const Picture& picture : pictures) {
    make_room(cell_width, height);
    put_frame(row, picture, extent);
    x_ += cell_width;
  }
  x_ = std::max(x_, name_end + gap);
}

// Draws a frame into its cell, over the floor on which a player with this origin stands.
void Sheet::put_frame(const Row& row, const Picture& picture, const Extent& extent) {
  constexpr int feet_below_origin = 46;  // of a player
  // With x_ = 0 and extent.left = -5, the frame begins at 8, and a picture at -5 lands at 3, just
  // after the gap.
  const int frame_left = x_ + gap - extent.left, frame_top = y_ + name_height + gap - extent.top;
  const int feet = row.origin_y + feet_below_origin;
  const bool shows_feet = feet >= extent.top && feet < extent.top + extent.height + gap;
  if (shows_feet) put(x_, frame_top + feet, draw::Pixels(extent.width + 2 * gap, 1, floor));
  put(frame_left + picture.x, frame_top + picture.y, picture.pixels);
}

void Sheet::make_room(int width, int height) {
  // At the start of a line, too wide a cell stays, since a new line would give no more room; put()
  // cuts it off.
  const bool is_line_full = x_ > 0 && x_ + width > pixels_.width;
  if (is_line_full) {
    x_ = 0;
    y_ += line_height_;
    line_height_ = 0;
  }
  line_height_ = std::max(line_height_, height);
  pixels_.height = std::max(pixels_.height, y_ + line_height_);  // the sheet grows downwards
  // As the width stays the same, this only appends rows and leaves the drawn ones in place.
  pixels_.rows.resize(static_cast<std::size_t>(pixels_.width) * pixels_.height, ground);
}

int Sheet::write(const std::string& name) {
  int left = x_;
  for (char code : name) {
    const draw::OwnLetter& letter = draw::own_letter(static_cast<unsigned char>(code));
    for (int y = 0; y < draw::OwnLetter::height; ++y)
      for (int x = 0; x < letter.width; ++x)
        if (letter.at(x, y) && left + x < pixels_.width) pixels_.at(left + x, y_ + y) = black;
    left += letter.width + 1;
  }
  return left;
}

void Sheet::put(int left, int top, const draw::Pixels& picture) {
  // Transparent pixels are skipped, so the floor line shows through; others replace what is there,
  // without blending.
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < std::min(picture.width, pixels_.width - left); ++x)
      if (picture.at(x, y).a) pixels_.at(left + x, top + y) = picture.at(x, y);
}
