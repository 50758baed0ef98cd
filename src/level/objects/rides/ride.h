#pragma once
// Vehicles that take the player to another room. He is hidden while he rides. In the next room the vehicle comes in
// again, and sets him down at its stop.

#include "frame/marks.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/passage.h"
#include "level/objects/passages/uparrow.h"

// A waiting vehicle. The player boards it by holding up in front of it.
struct Ride : Passage {
  KIND(Ride, Passage)
  virtual const Kind& stop() const { return DoorMarker::kind; }  // the kind of marker at which it sets the player down

 protected:
  bool is_hailed_by(const obj_player& player) const;
};

// The film of the ride, which covers the screen between two rooms. It lies over the fade, so it draws the black itself.
struct RidePicture : RideShow {
  KIND(RidePicture, RideShow)
  RidePicture() {
    depth = -600;
    frame_speed = 0.35;
  }
  void draw() override {}

 protected:
  double fade = 0;       // how black its own fade is, 0 to 1
  bool fadein = true;    // `fade` rises
  bool is_seen = false;  // false until the screen has been dark once
  void change_room() const;
  void draw_black() const;
};

void take_aboard(obj_player& player, int state);  // hides the player, who is in this state while he rides
void set_down(obj_player& player);                // shows the player again, on his feet or on his rat
void hold_in_scene(obj_player& player);           // the player stands still, and no key moves him
void release_actors();                            // sets down all players whom a scene holds

// Called every frame of a ride, with the player's `state` in it. If something else has changed his state, this shows
// him again, and returns true.
bool end_interrupted_ride(int state);
