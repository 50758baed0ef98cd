/*
 * Chooses the picture of the chef task door from achievement flags in the save file, for the floor
 * that the room belongs to.
 */
#include "level/objects/passages/chef_door.h"

#include "frame/progress.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "sprites.h"

static bool achieved(const std::string& task) { return savesystem().ini_str.flag("achievements", task); }

// The boss, the S ranks, and three tasks in each of the floor's levels.
static bool has_all_tasks_of(int floor) {
  // Floors count from 1 but the array from 0: floor 2 reads tower_bosses[1].
  if (!achieved(tower_bosses[floor - 1]) || !achieved(concat("sranks", floor))) return false;
  for (const char* level : levels_of_floor(floor))
    for (int task = 1; task <= 3; ++task)
      if (!achieved(concat(level, task))) return false;
  return true;
}

Sprite look_of_chef_door() {
  const int floor = room_facts().floor;
  // Floor 0 is ruled out first, since it would read tower_bosses[-1].
  if (floor == 0 || !has_all_tasks_of(floor)) return spr_cheftaskdoor;
  const bool has_lap_tasks = achieved(concat("lap3lapranks", floor)) && achieved(concat("lap4lapranks", floor));
  return has_lap_tasks ? spr_cheftaskdoor_purple : spr_cheftaskdoor_gold;
}
