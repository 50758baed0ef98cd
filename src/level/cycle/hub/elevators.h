#pragma once
// Elevators between the tower's floors. They are placed like doors: the floor lies 96 below their upper left corner.

#include <string>
#include <vector>

#include "level/objects/passages/passage.h"

struct obj_keyfollow;

// The elevator up to the next floor. The key of this floor's boss opens it.
struct obj_doornexthub : Passage {
  KIND(obj_doornexthub, Passage)
  FIELDS(targetRoom2, save)
  Room targetRoom2;              // the next floor. Only the first ride leads to `targetRoom`, a room of its own
  std::string save = "w1radav";  // its floor's section in the save

  obj_doornexthub();
  void room_start() override;
  void step() override;

 private:
  enum { locked, unlocking, open } state = locked;  // while it unlocks, the player cheers
  Ref<obj_keyfollow> key;

  void bring_key();
  void answer(const obj_player& player);  // refuses, opens the lock, or takes the player up
  void unlock();
  void ride(const obj_player& player);
  void take_players_in(int players_state);
};

// The elevator to any open floor, which the player can switch on in the options (quick_elevator.cpp). Passengers come
// out at the marker obj_doorLE.
struct obj_hubelevator : Instance {
  KIND(obj_hubelevator, Instance)
  obj_hubelevator();
  void room_start() override;
  void step() override;
  void draw_screen() override;

 private:
  struct Floor {
    Room room;
    std::string name;
  };
  std::vector<Floor> floors;  // the open ones, from the lowest up
  int chosen = 0;             // a place in that list
  bool choosing = false;      // the player sees the list

  void show_list(obj_player& player);
  void choose(obj_player& player);
};
