#pragma once
// Laps: at the end of the escape a portal leads back to the pillar's room, for one more round. `global.laps` counts the
// portals that the player has taken: on lap 3 it is 2.

#include "frame/marks.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/pickup.h"
#include "level/cycle/run/run.h"

// ---- The portals (lap_portal.cpp) --------------------------------------------------------------

// The portal into the next lap. The floor lies 48 below its middle. It leads to the room of the level's last pillar, or
// to its own room if there is none. A map or a start script can set another `targetRoom`.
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
  void begin_lap();  // laps.cpp

 private:
  bool is_open() const;
  void warn(const obj_player& player);
  void send_on();
  bool warned_ = false;  // of the next lap
  bool sent_ = false;    // the player is on his way into the lap
};

// The portal from which the player comes as a lap begins. He appears at its middle, 46 or more above a floor.
struct obj_lapportalentrance : Instance {
  KIND(obj_lapportalentrance, Instance)
  obj_lapportalentrance();
  void end_step() override;
  void animation_end() override;
};
void come_out_of_lap_portal(obj_player& player);  // for a player who arrives by the letter "LAP" or "RUSH"

// The sign that announces a lap: "LAP 2".
struct obj_lap2visual : Instance, PartOfRun {
  KIND(obj_lap2visual, Instance)
  enum Alarms { slides_out };
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// ---- The rules of the laps (laps.cpp) ----------------------------------------------------------

bool another_lap_is_open();     // whether the player may take one more lap portal in this level
void announce_next_lap();       // shows a tip if the next lap is a long one
void replace_lap_chasers();     // by those of the present lap
int clock_of_lap(int portals);  // seconds on the timer of the lap after so many portals; 0: it has none
int seconds_for_a_new_room();   // that a new room adds to the present lap's timer
