#pragma once
// The thin man, who sells the boss doors.

#include <string>
#include <vector>

#include "engine/room.h"

struct obj_radav;

// The spot where a floor's boss door will stand once it is bought. Placed like the door: the floor lies 96 below its
// upper left corner.
struct obj_radav_forsale : Instance {
  KIND(obj_radav_forsale, Instance)
  FIELDS(save, maxscore, group_arr, gate_sprite, bgsprite, targetRoom)
  std::string save = "w1radav";        // its floor's section in the save
  int maxscore = 120;                  // the price, in dollars
  std::vector<std::string> group_arr;  // texture groups that the door loads
  Sprite gate_sprite, bgsprite;        // the door, and what is seen through it
  Room targetRoom;                     // the room behind the door

  obj_radav_forsale();
  void room_start() override;
  void step() override;
  int price() const { return maxscore; }
  void be_bought();

 private:
  bool met = false;  // the seller has been seen in this save

  obj_radav& call_seller();
  enum DoorComes { stands, falls_in };
  void become_door(DoorComes how);
};

// The thin man himself. He waits at the spot until its door is bought.
struct obj_radav : Instance {
  KIND(obj_radav, Instance)
  Ref<obj_radav_forsale> spot;

  obj_radav();
  void fly_in();
  void step() override;
  void animation_end() override;
  void draw() override;

 private:
  enum { waiting, coming, leaving } state = waiting;
  int flown = 0;  // frames of the present flight
  AnyRef arrow;

  void fly_to_spot();
  void fly_away();
  void serve();
  void sell();
};
