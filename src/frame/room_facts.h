#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "engine/room.h"

// What a room's name says about it
struct RoomFacts {
  Room room;
  std::string letters;      // "towertutorial" for tower_tutorial1
  bool tower = false;       // the hub, the rooms around it and the tutorial: "tower..."
  bool boss = false;        // fights, their hallways, the endings
  bool trick_or_treat = false;
  bool menu = false;        // titles, menus, ranks: rooms without a HUD
};
RoomFacts facts_of(Room room);
const RoomFacts& room_facts();  // of the current room

bool is_fight(Room room);  // one of the five in which a boss is fought
bool is_bossroom();        // a fight or an ending, which show no score, combo or television
bool in_one_of(std::initializer_list<std::string_view> rooms);
