#pragma once
// What the checker keeps of a room that it has left: the ground cell by cell, and the things in it.

#include <string>
#include <string_view>
#include <vector>

#include "engine/room.h"
#include "frame/solids.h"

// The parts of a run, in which a room differs: the way in, and the escape.
enum class RunPhase { calm, pizza_time };

struct Cell {
  bool wall : 1 = false;
  bool platform : 1 = false;  // the player can rise through it, but not enter it from above
  bool floor : 1 = false;     // the player can stand in it
  bool rung : 1 = false;      // a ladder or a spring leads up from it
  bool hold : 1 = false;      // the player goes on from it as from a floor: a wall, a ladder, a super jump
};

// Something that was placed in the room.
struct Spot {
  // A way into another room
  struct Way {
    Room leads_to;
    std::string letter;    // by which the player arrives there; for a marker, its own
    bool is_open = false;  // it can be used in this phase, and the run goes on
    int side = 1;          // to which a hallway leads: -1 left, 1 right
    bool one_way = false;  // a hallway without a partner that leads back
    std::string level;     // the level that a gate begins
  };
  // A way within the room, such as "teleporter 3", leads from its entries to its exits.
  struct Shortcut {
    std::string entry_of, exit_of;  // empty for a thing that is none
    bool leads_to(const Shortcut& end) const { return !entry_of.empty() && entry_of == end.exit_of; }
  };
  struct Worth {
    int points = 0;
    bool is_kill = false;  // beating it counts as a kill
    bool feeds = false;    // keeps the combo going
    bool escape = false;   // is there in pizza time only, and again on each lap
  };

  const Kind* kind;
  Room room;
  std::string name;  // "tower_1: object 12 (obj_door)"
  Box box;
  Way way;
  Shortcut shortcut;
  Worth worth;
  const Kind* content = nullptr;  // what it holds, brings, or stands for
  bool is_far_end = false;        // the portal that leads out of a secret
  bool lacks_ground = false;      // water, sauce or spikes that lie on nothing

  template <class T>
  bool is() const { return kind->is(T::kind); }
  bool gives(const Kind& wanted) const { return kind->is(wanted) || (content && content->is(wanted)); }
};

struct Survey {
  Room room;
  int columns = 0, rows = 0;
  std::vector<Cell> cells;  // row by row
  std::vector<Spot> spots;

  Cell at(int column, int row) const;  // a wall outside
  int number_of(int column, int row) const { return row * columns + column; }  // in `cells`
  Box cells_under(const Box& box) const;  // in columns and rows; for a box outside the room, the nearest ones
  std::vector<int> numbers_in(const Box& area) const;  // of the cells in these columns and rows, row by row
  // The thing at which a player arrives by a marker's letter, or by "S" (a secret), "LAP", "TAXI" or "ROCKET"
  const Spot* arrival(std::string_view letter) const;
};

// Both enter the room in a new game, and empty the world afterwards.
Survey survey_room(Room room, RunPhase phase);
Survey survey_secret(Room room, int laps);  // as the secret world prepares it after so many laps

void start_in_phase(RunPhase phase);  // a new game, for the room that is entered next

// ---- Parts of a survey
void survey_ground(Survey& survey);             // of the current room
void survey_things(Survey& survey);             // of the current room
void survey_lifts(std::vector<Survey>& rooms);  // forms that carry the player far, also from room to room

bool is_wall(const obj_solid& solid);  // one that stays for the whole run
bool has_ground_in(const Box& box);    // a solid, a slope or a platform
