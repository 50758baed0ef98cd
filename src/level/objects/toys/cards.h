#pragma once

#include <string>

#include "level/cycle/finds/pickup.h"

// A playing card. Those with the same `trigger` are one hand, which pays once all of them have been turned.
struct obj_flush : Pickup {
  KIND(obj_flush, Pickup)
  FIELDS(type, trigger)
  enum { face_down, face_up } state = face_down;
  int type = 0;     // 0 pizza, 1 skull, 2 rat
  int trigger = 1;  // the number of its hand

  obj_flush();
  int points() const;  // for each card of the hand, if this one completes it
  std::string complaint() const override;
  void room_start() override;
  void touched_by(obj_player&) override;
  void animation_end() override;

 private:
  void pay_hand() const;
};
