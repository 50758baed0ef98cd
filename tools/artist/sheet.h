#pragma once
// Frames side by side, to look at.

#include "script.h"

// All frames of some sprites, each under its name, over a line where a player's feet stand.
class Sheet {
 public:
  void add(const Row& row, const std::vector<Picture>& pictures);
  void save(const std::string& file) const { draw::save_png(pixels_, file); }

 private:
  void next_line();
  void make_line_higher(int height);  // at least so high
  int write(const std::string& name);  // returns its right end
  void put_frame(const Row& row, const Picture& picture, const Box& extent);
  void put(int left, int top, const draw::Pixels& picture);

  static constexpr Colour ground{110, 150, 172}, line{84, 122, 144};
  draw::Pixels pixels_{960, 1, ground};
  int x_ = 0, y_ = 0;  // where the next frame goes
  int line_height_ = 0;
};
