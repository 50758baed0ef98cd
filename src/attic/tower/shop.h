#pragma once
// The seller at a boss's door of the older tower.

#include <string>

#include "engine/fields.h"
#include "engine/world.h"

struct obj_bossdoor;
struct obj_player;

// The seller hides a boss's door until the player has paid for it. Then he drops the door, and flies off.
struct obj_mrstickhub : Instance {
  KIND(obj_mrstickhub, Instance)
  TOUCHES(obj_player)
  FIELDS(maxscore, save)
  int maxscore = 120;            // the price, by the name that maps use
  std::string save = "w1radav";  // section of the save that notes the sale

  void create() override;
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override;

 private:
  enum { waits, packs_up, flies_off } state = waits;
  Ref<obj_bossdoor> bossdoorID;  // asleep until it is sold

  bool unlocked() const { return state != waits; }  // the player has paid
  void sell_door();
  void drop_door();
};
