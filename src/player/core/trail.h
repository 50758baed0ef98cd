#pragma once
// The places where a player has been, for objects that follow his path some frames later.
//
//   if (auto place = followqueue.follow(player)) {    // once a step
//     x = place->x;
//     y = place->y;
//   }

#include <deque>
#include <optional>

#include "player/core/player.h"

class Trail {
 public:
  struct Place {
    double x, y, facing, vsp;
    Sprite sprite, mask;
    double frame;
  };

  explicit Trail(std::size_t lag) : lag_(lag) {}

  // Records where the player is, and returns where he was `lag` calls ago.
  std::optional<Place> follow(const obj_player& player) {
    places_.push_back({player.x, player.y, player.xscale, player.vsp, player.sprite, player.mask, player.frame});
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
