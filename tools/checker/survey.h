#pragma once
// A room as the checker remembers it once it has left: its ground cell by cell, and what stands in it.

#include <optional>
#include <string>
#include <vector>

#include "engine/room.h"
#include "frame/solids.h"

struct Cell {
  bool wall : 1 = false;
  bool platform : 1 = false;  // nobody gets into it from above
  bool floor : 1 = false;     // one can stand in it
  bool rung : 1 = false;      // a ladder or a spring takes him up
  bool hold : 1 = false;      // one can go on from it as from a floor: walls, ladders, the line of a super jump
};

// Something that was placed in the room.
struct Spot {
  const Kind* kind;
  Room room;
  std::string name;  // "tower_1: object 12 (obj_door)"
  Box box;

  Room leads_to;
  std::string letter;     // by which one arrives there
  bool passable = false;  // in this phase, and within the same run
  int way = 1;            // to which side one leaves a hallway
  std::string level;      // that a gate begins
  bool returns = false;   // a portal out of a secret, the far end of a teleporter or a loop
  bool oneway = false;
  int trigger = 0;

  const Kind* content = nullptr;  // that it holds, brings, or stands for
  bool unfounded = false;         // water, sauce or spikes that lie on nothing
  int points = 0;
  bool kill = false;
  bool feeds = false;   // the combo
  bool escape = false;  // there in pizza time only, and again on each lap

  template <class T>
  bool is() const { return kind->is(T::kind); }
};

struct Survey {
  Room room;
  int columns = 0, rows = 0;
  std::vector<Cell> cells;
  std::vector<Spot> spots;

  Cell at(int column, int row) const;    // a wall outside
  Box cells_under(const Box& box) const;  // the nearest, for what lies outside
  const Spot* arrival(std::string_view letter) const;
};

// Enters it in a new game, and empties the world afterwards. With `laps`: as the secret world prepares it then.
Survey survey_room(Room room, bool panic, std::optional<int> laps = {});

bool is_wall(const obj_solid& solid);  // for the whole run
