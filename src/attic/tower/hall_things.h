#pragma once
// The things of a hall, while it is laid out (hall.cpp).

#include <string>
#include <vector>

#include "attic/tower/tables.h"

Box box_of(const Kind& kind);  // of a thing that is placed at 0, 0

struct Footing {  // where a thing stands, in pixels
  double middle, feet;
};

// Gives each thing its number, by which the level memory knows it.
class HallThings {
 public:
  std::vector<Placed> placed;

  // `wide` stretches the thing to so many cells. 0 leaves it as it is.
  Placed& put(const TableThing& thing, Footing footing, int wide = 0);
  Placed& put(Kind& kind, Footing footing, int wide = 0);  // a thing that no table names

  // Texts are placed by the middle of their upper edge.
  void write_name(const std::string& name, double middle, double top);
  void write_sign(const TableThing& below, const std::string& text, double middle, double top);

  // The thing of the table that has this number, or that stands below the sign with this number. Null: the number
  // belongs to the hall's own furniture.
  static const TableThing* meant_by(const TableRoom& table, int number);

 private:
  // The hall's numbers follow those of the table. The sign above thing 5 has the number 1005.
  static constexpr int signs = 1000, furniture = 2000;
  int next_number = furniture;

  Placed& add(Kind& kind, Footing footing, int wide, int number, bool mirrored = false);
  void write(const std::string& text, double middle, double top, const char* font, int number);
};
