#pragma once
// The way that a player has gone, for objects that go the same way some frames later.
//
//   Trail followqueue{30};                            // a field: 30 frames behind the player
//   if (auto place = followqueue.follow(player)) {    // once a frame
//     x = place->x;
//     y = place->y;
//   }

#include <cstddef>
#include <deque>
#include <optional>

#include "player/core/player.h"

class Trail {
 public:
  struct Place {
    double x, y, facing, vsp;
    Sprite mask;
  };

  explicit Trail(std::size_t lag) : lag_(lag) {}  // in frames

  // Records where the player is, and returns where he was `lag` frames ago.
  std::optional<Place> follow(const obj_player& player) {
    places_.push_back({player.x, player.y, player.xscale, player.vsp, player.mask});
    if (places_.size() <= lag_) return {};
    const Place oldest = places_.front();
    places_.pop_front();
    return oldest;
  }
  bool full() const { return places_.size() == lag_; }  // from the next call on, `follow` returns a place

 private:
  std::size_t lag_;
  std::deque<Place> places_;
};
