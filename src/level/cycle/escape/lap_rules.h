#pragma once
// The long laps outside a run: the rules that the player has chosen, and what he has achieved in them.

#include "engine/files.h"
#include "level/cycle/finds/pickup.h"

void read_lap_rules();  // from "hellData.ini"; an invalid value counts as 0

// One of three switches in the entrance hall; its middle lies 32 above the floor.
struct obj_helltoggle : Pickup {
  KIND(obj_helltoggle, Pickup)
  FIELDS(key)
  std::string key = "quorvex";  // or "zembla", or "Checkpoint"
  obj_helltoggle();
  void create() override;
  void touched_by(obj_player& player) override;
  void draw() override;

 private:
  const struct LapRule* rule_ = nullptr;
};

// Called at the rank. Saves the mark of this run's laps, and the achievements that all levels' marks add up to.
void save_lap_result(const std::string& level);
Sprite lap_badge();  // has a frame for each mark, starting with mark 1

// Clothes that are won once, for all save files. The entrance hall and the rank screen hand them out.
void award_outfit(const char* name, Sprite pattern);
void award_lap_outfits(const Ini& game);  // one for a fourth lap in every level, another if all had rank P
