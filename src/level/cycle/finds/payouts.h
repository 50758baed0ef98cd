#pragma once
// Things that pay their points one payment after the other.

#include "level/cycle/finds/pickup.h"
#include "level/cycle/run/run.h"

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

// A fairy that follows once touched, and pays `minus` points at a time as long as its `value` is above 0. Each payment
// lowers the value by as much, so that a plain fairy pays once.
struct obj_ratfairy : Pickup {
  KIND(obj_ratfairy, Pickup)
  FIELDS(minus, value)
  enum Alarms { next_payment };
  int minus = 10, value = 1;
  obj_ratfairy();
  void touched_by(obj_player& player) override;
  void alarm(int which) override;
  void step() override;

 private:
  bool caught = false;
  void pay();
};
