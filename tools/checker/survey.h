#pragma once
// What the checker keeps of a room that it has left: the ground cell by cell, and the things in it.

#include <string>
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
    std::string letter;    // of the marker at which the player arrives there
    bool is_open = false;  // it can be used in this phase, and the run goes on
    int side = 1;          // to which a hallway leads: -1 left, 1 right
    bool one_way = false;  // a hallway without a partner that leads back
    std::string level;     // the level that a gate begins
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
  Worth worth;
  const Kind* content = nullptr;  // what it holds, brings, or stands for
  bool unfounded = false;         // water, sauce or spikes that lie on nothing

  // Two things that lead from one to the other
  bool is_far_end = false;   // the exit of a teleporter or a loop, or the portal out of a secret
  int trigger = 0;           // connects teleporters with the same number
  bool booth_works = false;  // a booth that changes the player in this phase

  template <class T>
  bool is() const { return kind->is(T::kind); }
};

struct Survey {
  Room room;
  int columns = 0, rows = 0;
  std::vector<Cell> cells;
  std::vector<Spot> spots;

  Cell at(int column, int row) const;  // a wall outside
  int number_of(int column, int row) const { return row * columns + column; }  // in `cells`
  Box cells_under(const Box& box) const;  // for a box outside the room, the nearest ones
  const Spot* arrival(std::string_view letter) const;
};

// Both enter the room in a new game, and empty the world afterwards.
Survey survey_room(Room room, RunPhase phase);
Survey survey_secret(Room room, int laps);  // as the secret world prepares it after so many laps

// ---- Its two halves, for the room that has been entered
void survey_ground(Survey& survey);
void survey_things(Survey& survey);

bool is_wall(const obj_solid& solid);  // one that stays for the whole run
