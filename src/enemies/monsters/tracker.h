#pragma once
// Keeps track of the monsters while the player is in another room. Each has its own row on a map, and walks on to the
// next room every five seconds. A monster that reaches the player's room comes in by the hallway. A monster whose room
// the player enters waits at a door. Either way it sleeps until the alert.

#include "enemies/monsters/monsters.h"
#include "engine/room.h"
#include "level/cycle/run/run.h"
#include "player/core/followers.h"

struct obj_monstertrackingrooms : Instance, PartOfLevel {
  KIND(obj_monstertrackingrooms, Instance)
  FIELDS(room_grid)
  static constexpr int map_width = 4, map_height = 4;
  static constexpr int pineapple_alarm = 4;  // alarms 0 to 3 belong to the monsters with these numbers
  std::vector<Room> room_grid;               // row by row

  struct Slot {
    Kind* kind;
    int period;  // frames from room to room
    int dir = 0;  // in which it walks along its row: -1 or 1; 0 until it begins
    int column = map_width - 1;
    Room room;  // the monster's room when the player entered the current one
  };
  Slot slots[map_height] = {{.kind = &obj_robotmonster::kind, .period = 300, .dir = 1},
                            {.kind = &obj_blobmonster::kind, .period = 300},
                            {.kind = &obj_puppetmonster::kind, .period = 10},
                            {.kind = &obj_hillbillymonster::kind, .period = 300}};

  obj_monstertrackingrooms();
  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void draw() override;
  void draw_screen() override;

  Room room_place(int column, int row) const;  // none outside the map

 private:
  void walk(int row);
  void spring_pineapple();
  void bring_in(int row, bool through_hallway) const;
};

// A figure in a suit that follows the player. The faster it moves, the higher is `global.monsterspeed`.
struct obj_pepanimatronicfollow : obj_followcharacter {
  KIND(obj_pepanimatronicfollow, obj_followcharacter)
  void create() override;
  void room_start() override;
  void end_step() override;
};
