#pragma once
// A button starts the gate timer, which the camera counts down. While it runs, the timed gates stand open. Enemies and
// blocks with `timedgate` appear when the button is pressed.

#include "level/objects/blocks/switches.h"

struct obj_timedgate : Gate {
  KIND(obj_timedgate, Gate)
  obj_timedgate();
  bool wants_to_shut() const override;
  bool would_trap(const Thing& thing) const override;
  std::string complaint() const override;
};

// Holds the timer full as long as the player stands on it.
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
  void press();  // starts the timer anew
  void room_end() override;

 private:
  bool is_down() const;
  bool is_new_press() const;
};

// Marks the place of an enemy or block with `timedgate`. A button makes one there, unless the last one still exists.
struct obj_timedgatespawn : Instance {
  KIND(obj_timedgatespawn, Instance)
  Kind* content = nullptr;
  AnyRef contentID;  // the last one that it stood for
};
void timedgate_trigger();  // makes what the markers stand for
