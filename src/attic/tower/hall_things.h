#pragma once
// The things of a hall, while it is laid out (hall.cpp).

#include "attic/tower/tables.h"

Box box_of(const Kind& kind);  // of a thing that stands at 0, 0

// Things are placed by their middle and their feet, in pixels. The level memory knows a thing by its `number`. That
// also says whether the thing stands in the table, is a text, or belongs to the hall itself: see `LegacyNumber`.
class HallThings {
 public:
  std::vector<Placed> placed;

  int new_number() { return next_++; }  // for a thing that no table names

  // `wide` stretches the thing to so many cells. 0 leaves it as it is.
  Placed& put(Kind& kind, double middle, double feet, int number, int wide = 0);
  Placed& put(const TableThing& thing, double middle, double feet, int wide = 0);
  void write(double middle, double top, const std::string& text, int number, const char* font = "smallfont");

 private:
  int next_ = furniture;  // free number
};
