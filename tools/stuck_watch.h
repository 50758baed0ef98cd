#pragma once

#include <algorithm>
#include <cmath>
#include <set>
#include <utility>

#include "player/core/player.h"

// Notices that the player no longer gets anywhere: he stays around one spot, or outside the room, or comes only to
// pixels where he has been before, as in a loop without a way out. All frames are those of the visit.
class StuckWatch {
 public:
  void look_at(const obj_player& player, long frame) {
    constexpr int far = 300;  // pixels
    if (!player.outside_room(far)) last_inside_ = frame;
    const bool is_new_pixel = known_.emplace(pixel(player.x), pixel(player.y)).second;
    if (is_new_pixel) last_new_pixel_ = frame;
    if (std::hypot(player.x - spot_.x, player.y - spot_.y) <= far) return;
    spot_ = {player.x, player.y};
    last_new_spot_ = frame;
  }
  void change_room(long frame) {
    last_new_spot_ = frame;
    known_.clear();
  }
  void excuse(long frame) { last_new_spot_ = last_inside_ = last_new_pixel_ = frame; }  // the player may stay there

  long stuck_for(long frame) const { return frame - std::min({last_new_spot_, last_inside_, last_new_pixel_}); }
  bool is_outside() const { return last_inside_ < last_new_spot_; }  // the player still moves, but out of the room

 private:
  long last_new_spot_ = 0;   // the last frame in which the player had come far from `spot_`, or into another room
  long last_inside_ = 0;     // the last frame in which the player was in the room
  long last_new_pixel_ = 0;  // the last frame in which the player stood on a pixel that was not `known_`
  Point spot_;
  std::set<std::pair<int, int>> known_;  // the pixels of this room where the player has been
};
