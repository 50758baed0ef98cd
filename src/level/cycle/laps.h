#pragma once
// Once more round: at the end of the way back a portal leads to the pillar's room again.

#include "level/cycle/pickup.h"

// Its place is its middle: 48 above a floor it stands on it. The room's start script sets `targetRoom`.
struct obj_lapportal : Pickup {
  KIND(obj_lapportal, Pickup)
  FIELDS(targetRoom)
  Room targetRoom;
  obj_lapportal();
  void create() override;
  void room_start() override;
  void step() override;
  void touched_by(obj_player& player) override;
  void draw() override;

 private:
  bool is_open() const;
  void warn(const obj_player& player);
  void send_on();
  bool warned_ = false;
};

// Where a lap begins. The player comes out at its place, so that is 46 or more above a floor.
struct obj_lapportalentrance : Instance {
  KIND(obj_lapportalentrance, Instance)
  obj_lapportalentrance();
  void end_step() override;
  void animation_end() override;
};
void come_out_of_lap_portal(obj_player& player);  // as a room begins, by the letter "LAP" or "RUSH"

// "LAP 2"
struct obj_lap2visual : Instance {
  KIND(obj_lap2visual, Instance)
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// Counts down the war level and the last laps.
struct obj_wartimer : Instance {
  KIND(obj_wartimer, Instance)
  int minutes = 0, seconds = 40, addseconds = 0;
  obj_wartimer() { persistent = true; }
};

// One of three switches in the entrance hall; its middle lies 32 above the floor.
struct obj_helltoggle : Instance {
  KIND(obj_helltoggle, Instance)
  FIELDS(key)
  std::string key = "quorvex";  // or "zembla", or "Checkpoint"
  obj_helltoggle();
};

// Of the old time attack
struct obj_timeattack : Instance {
  KIND(obj_timeattack, Instance)
  bool stop = false;
};
