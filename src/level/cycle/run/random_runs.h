#pragma once
// Two modes that lead through rooms of all levels in random order, against one clock: the secret world through secret
// rooms, and the rush through the last parts of the levels, from the pillar to the exit.

#include <vector>

#include "engine/room.h"
#include "level/cycle/escape/countdown.h"

struct obj_player;

std::vector<Room> secret_rooms();  // of all levels of the tower

// Leads through the rooms and is the clock. After a round of twenty rooms the player comes home, and may go on.
struct obj_randomsecret : Countdown {
  KIND(obj_randomsecret, Countdown)
  bool start = false;       // the first round has begun, and the clock runs
  bool mystery = false;     // this is the rush, not the secret world
  std::vector<Room> rooms;  // still to come, the next one last
  void create() override;
  void room_start() override;
  void step() override;

  bool is_rush() const { return mystery; }
  Room home() const;   // the room in which the mode begins, and to which each round leads back
  void begin_round();  // the first one starts the clock
  void lead_on();      // pays for the secret that the player leaves, then leads to the next room, or home

 private:
  int left_in_round = 0;  // rooms until the way home
};

// In the rush an exit gate ends no run: the first one starts the clock, the others lead to the next level.
bool exit_is_rush_door();  // whether the exit gate of the present room does so
void enter_rush_door(obj_player& player);

// A second base of the things that belong to a side game, such as golf. Random runs remove them from their rooms,
// because side games take too long.
struct SideGame {};
