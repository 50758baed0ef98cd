#pragma once

#include <string>

#include "frame/marks.h"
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

// Pays for a hand of cards that have all been turned.
struct obj_flushcount : Instance, PartOfLevel {
  KIND(obj_flushcount, Instance)
  enum Alarms { next_payment };
  int count = 0;  // cards that are still to be paid
  int val = 0;    // points for each
  Sprite spr;     // the icon that flies to the score; unset: a random topping
  void create() override;
  void alarm(int which) override;
};
