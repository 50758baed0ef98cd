#pragma once
// The switches by which the player chooses the rules of the long laps. The rules hold for all save files, and are kept
// in "hellData.ini".

#include <string>

#include "level/cycle/finds/pickup.h"

void read_lap_rules();  // an invalid value counts as 0

// One of three switches in the entrance hall; its middle lies 32 above the floor.
struct obj_helltoggle : Pickup {
  KIND(obj_helltoggle, Pickup)
  FIELDS(key)
  std::string key;  // of the rule that it switches: see the table in lap_switches.cpp
  obj_helltoggle();
  void create() override;
  void touched_by(obj_player& player) override;
  void draw() override;

 private:
  const struct LapRule* own_rule = nullptr;
};
