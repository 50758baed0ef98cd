#pragma once
// Once more round: at the end of the way back a portal leads to the pillar's room again.

#include "frame/marks.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/pickup.h"
#include "level/cycle/run/run.h"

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
  void begin_lap();

 private:
  bool is_open() const;
  void warn(const obj_player& player);
  bool warned_ = false, sent_ = false;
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
struct obj_lap2visual : Instance, PartOfRun {
  KIND(obj_lap2visual, Instance)
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

void send_lap_chasers();        // those of the lap that is on, in place of any others
int clock_of_lap(int portals);  // seconds on a timer of its own; 0: it has none
int seconds_for_a_new_room();   // on this lap's
