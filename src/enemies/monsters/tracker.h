#pragma once
// Keeps track of the monsters while the player is in another room. Each monster walks from room to room along its own
// row of a map. If it comes to the player's room, it enters by the hallway. If the player comes to its room, it waits
// for him at a door, and stays in that room as long as he does.

#include <vector>

#include "enemies/monsters/monsters.h"
#include "engine/room.h"
#include "frame/marks.h"

struct obj_monstertrackingrooms : Instance, PartOfLevel {
  KIND(obj_monstertrackingrooms, Instance)
  FIELDS(room_grid)
  // One number stands for a monster (obj_monster::robot...), for its row on the map, and for the alarm on which it
  // moves.
  static constexpr int monster_count = 4;
  static constexpr int pineapple_alarm = monster_count;  // the next one
  static constexpr int map_width = 4, map_height = monster_count;
  static constexpr int pineapple_period = 360;  // frames from one pineapple to the next in pizza time
  std::vector<Room> room_grid;                  // row by row

  // A monster on the map
  struct Slot {
    Kind* kind;
    int period;           // frames between two moves
    bool clings = false;  // to ceilings: it can also come in right under one
    bool flies = false;   // through walls: it needs no way in, and appears by chance instead of walking
    int dir = 0;          // in which it walks along its row: -1 or 1; 0 until it begins
    int column = map_width - 1;
    Room room_on_entry;  // the monster's room when the player entered the current one
  };
  Slot slots[monster_count] = {{.kind = &obj_robotmonster::kind, .period = 300, .dir = 1},
                               {.kind = &obj_blobmonster::kind, .period = 300, .clings = true},
                               {.kind = &obj_puppetmonster::kind, .period = 10, .flies = true},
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
  // Whether the player has come into the monster's room, and not the other way round
  bool was_here_on_entry(int monster) const { return slots[monster].room_on_entry == current_room(); }
  void go_to_next_room(int monster);
  void try_to_appear();
  void send_pineapple_and_monster();
  enum Entry { by_hallway, by_door };
  void bring_in(int monster, Entry entry) const;
};
