#pragma once
// The seller at a boss's door of the older tower, and two loose pieces.

#include "engine/fields.h"
#include "frame/thing.h"
#include "states.h"

struct obj_bossdoor;
struct obj_player;

// The seller hides a boss's door until the player has paid for it.
struct obj_mrstickhub : Instance {
  KIND(obj_mrstickhub, Instance)
  TOUCHES(obj_player)
  FIELDS(maxscore, save)
  int maxscore = 120;            // the price
  std::string save = "w1radav";  // section of the save that notes the sale
  bool unlocked = false;         // the player has paid
  int state = states::normal;    // transitioncutscene: he packs up; jump: he flies off
  Ref<obj_bossdoor> bossdoorID;  // asleep until it is sold

  void create() override;
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override;

 private:
  void sell_door();
  void drop_door();
};

// ---- Loose pieces ------------------------------------------------------------------------------

// Falling junk of an earlier boss. It breaks what it falls on, and explodes on the floor.
struct obj_stickjunk : Thing {
  KIND(obj_stickjunk, Thing)
  void create() override;
  void step() override;
  void destroyed() override;
};
// A hat beside the player. It disappears as soon as he no longer reels from a blow.
struct obj_stickhat : Instance {
  KIND(obj_stickhat, Instance)
  void create() override;
  void step() override;
};
