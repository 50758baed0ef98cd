#pragma once
// Keeps track of the monsters while the player is in another room. Each walks along its own row of a map, and sleeps
// where the player meets it. A monster that reaches his room comes in by the hallway; one whose room he enters waits at
// a door.

#include "enemies/monsters/monsters.h"
#include "engine/room.h"
#include "level/cycle/run/run.h"

struct obj_monstertrackingrooms : Instance, PartOfLevel {
  KIND(obj_monstertrackingrooms, Instance)
  FIELDS(room_grid)
  // The monsters are numbered as in `obj_monster`. Each has a floor of its own: the number is also its row on the map.
  // And it is the number of the alarm on which the monster moves.
  static constexpr int monster_count = 4, pineapple_alarm = monster_count;
  static constexpr int map_width = 4, map_height = monster_count;
  static constexpr int pineapple_period = 360;  // frames from one pineapple to the next in pizza time
  std::vector<Room> room_grid;                  // row by row

  struct Slot {
    Kind* kind;
    int period;   // frames between two moves
    int dir = 0;  // in which it walks along its row: -1 or 1; 0 until it begins
    int column = map_width - 1;
    Room room_on_entry;  // the monster's room when the player entered the current one
  };
  Slot slots[monster_count] = {{.kind = &obj_robotmonster::kind, .period = 300, .dir = 1},
                               {.kind = &obj_blobmonster::kind, .period = 300},
                               {.kind = &obj_puppetmonster::kind, .period = 10},  // see `try_to_appear`
                               {.kind = &obj_hillbillymonster::kind, .period = 300}};

  obj_monstertrackingrooms();
  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void draw() override;
  void draw_screen() override;

  Room room_place(int column, int row) const;  // the room at this place of the map; none outside it
  Room room_of(int monster) const;

 private:
  bool is_met(int monster) const;  // the player has come into the monster's room
  void go_to_next_room(int monster);
  void try_to_appear();
  void send_pineapple_and_monster();
  void bring_in(int monster, bool through_hallway) const;
};
