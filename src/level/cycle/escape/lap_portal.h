#pragma once
// The portal from the end of the escape back to the pillar, for one more lap. laps.h has the rules of the laps.

#include "frame/marks.h"
#include "level/cycle/finds/pickup.h"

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

 private:
  enum class Phase { waits, has_warned, swallows, has_sent_on };  // in this order, so that they can be compared
  Phase phase = Phase::waits;
  bool is_open() const;
  void warn(const obj_player& player);
  void swallow(obj_player& player);
  void send_on();
  void give_back(obj_player& player);
};

// The portal from which the player comes as a lap begins. He appears at its middle, 46 or more above a floor.
struct obj_lapportalentrance : Instance {
  KIND(obj_lapportalentrance, Instance)
  obj_lapportalentrance();
  void end_step() override;
  void animation_end() override;
};
void come_out_of_lap_portal(obj_player& player);  // as a room begins, into which a lap portal or a random run has led

// The sign that announces a lap: "LAP 2".
struct obj_lap2visual : Instance, PartOfRun {
  KIND(obj_lap2visual, Instance)
  enum Alarms { slides_out };
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
