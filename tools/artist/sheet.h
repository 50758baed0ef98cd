#pragma once
// Shows all frames of some sprites, each sprite under its name, over a line where a player's feet stand.

#include <string>
#include <vector>

#include "script.h"

class Sheet {
 public:
  void add(const Row& row, const std::vector<Picture>& pictures);
  void save(const std::string& file) const { draw::save_png(pixels_, file); }

 private:
  // The room that a sprite's pictures take up, counted from the corner of their frame
  struct Extent {
    int left, top, width, height;
  };
  static Extent extent_of(const Row& row, const std::vector<Picture>& pictures);

  void make_room(int width, int height);  // on this line or, if it is too short, on the next
  int write(const std::string& name);     // returns its right end
  void put_frame(const Row& row, const Picture& picture, const Extent& extent);
  void put(int left, int top, const draw::Pixels& picture);

  static constexpr Colour ground{110, 150, 172}, floor{84, 122, 144};
  draw::Pixels pixels_{960, 1, ground};
  int x_ = 0, y_ = 0;  // where the next frame goes
  int line_height_ = 0;
};
