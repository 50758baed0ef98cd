#pragma once
// The secret world and the rush: rooms of all levels in a chain, against one clock.

#include <vector>

#include "engine/room.h"
#include "level/cycle/escape/countdown.h"

struct obj_player;

std::vector<Room> secret_rooms();  // of all levels

// Leads through a chain of rooms against the clock, in rounds of twenty.
struct obj_randomsecret : Countdown {
  KIND(obj_randomsecret, Countdown)
  bool start = false;       // the clock runs
  bool mystery = false;     // this is the rush, not the secret world
  std::vector<Room> rooms;  // still to come, the next one last
  void create() override;
  void room_start() override;
  void step() override;

  Room home() const;
  void begin_round();
  void lead_on();  // to the next room, or home

 private:
  int left_in_round_ = 0;
};

// In the rush an exit gate ends no run: the first one starts the clock, the others lead to the next level.
bool exit_is_rush_door();
void enter_rush_door(obj_player& player);
