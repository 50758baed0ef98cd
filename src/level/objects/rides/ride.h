#pragma once
// Ways out of a room with a show of their own. The player is hidden while he rides, and in the next room
// the ride comes in again and sets him down at its stop.

#include "frame/marks.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"

// Boarded by holding up before it.
struct Ride : Passage {
  KIND(Ride, Passage)
  virtual const Kind& stop() const { return DoorMarker::kind; }  // at which it sets him down

 protected:
  bool is_hailed_by(const obj_player& player) const;
};

// Covers the screen between two rooms. It lies over the fade, and so draws the fade's black itself.
struct RidePicture : RideShow {
  KIND(RidePicture, RideShow)
  double fade = 0;     // of its own black
  bool fadein = true;  // which is rising
  bool start = false;  // the picture shows

  RidePicture() { depth = -600, frame_speed = 0.35; }
  void draw() override {}

 protected:
  void change_room() const;
  void draw_black() const;
};

void take_aboard(obj_player& player, int state);
void set_down(obj_player& player);  // seen again, on his feet or on his rat
void release_actors();              // so plays on whom a scene holds
// Whether he is still in the state of his ride. If the level has taken him out of it, he is shown again.
bool still_rides(int state);
