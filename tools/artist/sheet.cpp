#include "sheet.h"

#include <algorithm>

#include "engine/draw/letters.h"

void Sheet::add(const Row& row, const std::vector<Picture>& pictures) {
  constexpr int gap = 3, name_height = draw::DrawnLetter::height + 1;
  constexpr int feet_below_origin = 46;  // of a player
  Box all{row.width, row.height, 0, 0};
  for (const Picture& picture : pictures)
    all = {std::min(all.left, picture.x), std::min(all.top, picture.y),
           std::max(all.right, picture.x + picture.pixels.width),
           std::max(all.bottom, picture.y + picture.pixels.height)};
  const int cell = all.width() + 2 * gap, height = name_height + all.height() + 2 * gap;
  if (x_ && x_ + row.frames * cell > pixels_.width) next_line();
  reserve(height);
  const int name_end = write(row.name);
  for (const Picture& picture : pictures) {
    if (x_ && x_ + cell > pixels_.width) {
      next_line();
      reserve(height);
    }
    const int left = x_ + gap - all.left, top = y_ + name_height + gap - all.top;
    const int feet = row.origin_y + feet_below_origin;
    if (feet >= all.top && feet < all.bottom + gap) put(x_, top + feet, draw::Pixels(cell, 1, line));
    put(left + picture.x, top + picture.y, picture.pixels);
    x_ += cell;
  }
  x_ = std::max(x_, name_end + gap);
}

void Sheet::next_line() {
  x_ = 0;
  y_ += high_;
  high_ = 0;
}

// The sheet grows downwards.
void Sheet::reserve(int height) {
  high_ = std::max(high_, height);
  if (y_ + high_ <= pixels_.height) return;
  draw::Pixels larger(pixels_.width, y_ + high_, ground);
  std::copy(pixels_.rows.begin(), pixels_.rows.end(), larger.rows.begin());
  pixels_ = std::move(larger);
}

int Sheet::write(const std::string& name) {
  int left = x_;
  for (char code : name) {
    const draw::DrawnLetter& letter = draw::drawn_letter(static_cast<unsigned char>(code));
    for (int y = 0; y < draw::DrawnLetter::height; ++y)
      for (int x = 0; x < letter.width; ++x)
        if (letter.at(x, y) && left + x < pixels_.width) pixels_.at(left + x, y_ + y) = black;
    left += letter.width + 1;
  }
  return left;
}

void Sheet::put(int left, int top, const draw::Pixels& picture) {
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < std::min(picture.width, pixels_.width - left); ++x)
      if (picture.at(x, y).a) pixels_.at(left + x, top + y) = picture.at(x, y);
}
