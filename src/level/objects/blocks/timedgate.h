#pragma once
// A button starts the gate timer, which the camera counts down. While it runs, the timed gates stand open. Enemies and
// blocks with `timedgate` appear when the button is pressed.

#include <string>

#include "level/objects/blocks/switches.h"

struct obj_timedgate : Gate {
  KIND(obj_timedgate, Gate)
  obj_timedgate();
  bool wants_to_shut() const override;
  bool would_trap(const Thing& thing) const override;
  std::string complaint() const override;
};

// The button. It holds the timer full as long as the player stands on it.
struct obj_timedgateclock : Instance {
  KIND(obj_timedgateclock, Instance)
  FIELDS(time_max)
  TOUCHES(obj_player)
  int time_max = 0;  // frames

  obj_timedgateclock();
  std::string complaint() const override { return time_max > 0 ? "" : "has no time_max"; }
  void room_start() override;
  void step() override;
  void animation_end() override;
  void touch(obj_player& player);
  void press();  // starts the timer anew; the balls of earlier plans do this, too
  void room_end() override;

 private:
  enum Phase { up, going_down, down, coming_up } phase = up;
  void enter(Phase next);
  bool is_pressed() const { return phase == going_down || phase == down; }
  bool is_new_press() const;
};

// Marks the place of an enemy or block with `timedgate`.
struct obj_timedgatespawn : Instance {
  KIND(obj_timedgatespawn, Instance)
  void stand_in_for(const Instance& thing);
  void bring_back();  // makes a new one, unless the last one still exists

 private:
  Kind* content = nullptr;
  AnyRef contentID;  // the last one that it has made
};
