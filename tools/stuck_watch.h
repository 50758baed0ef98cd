#pragma once

#include <algorithm>
#include <set>

#include "player/core/player.h"

// Notices that the player no longer gets anywhere: he stays around one spot, or outside the room, or comes only to
// places where he has been before, as in a loop without a way out. All frames are those of the visit.
class StuckWatch {
 public:
  void look_at(const obj_player1& player, long frame) {
    constexpr int far = 300;  // pixels
    if (!player.outside_room(far)) last_inside_ = frame;
    const bool is_new = known_.emplace(pixel(player.x), pixel(player.y)).second;
    if (is_new) last_new_place_ = frame;
    if (std::hypot(player.x - spot_.x, player.y - spot_.y) <= far) return;
    spot_ = {player.x, player.y};
    last_moved_ = frame;
  }
  void change_room(long frame) {
    last_moved_ = frame;
    known_.clear();
  }
  void excuse(long frame) { last_moved_ = last_inside_ = last_new_place_ = frame; }  // he may stay where he is

  long stuck_for(long frame) const { return frame - std::min({last_moved_, last_inside_, last_new_place_}); }
  bool is_outside() const { return last_inside_ < last_moved_; }  // he still moves, but out of the room

 private:
  long last_moved_ = 0;      // the last frame in which he came far from his spot
  long last_inside_ = 0;     // the last one in which he was in the room
  long last_new_place_ = 0;  // the last one in which he stood at a new place
  Point spot_;
  std::set<std::pair<int, int>> known_;  // the places of this room where he has been
};
