#pragma once
// The triggers for which the rules of secrets wait, and the pillar that shows that one was touched.

#include "level/cycle/finds/pickup.h"

// How a player activates a trigger. Room files use the same names.
enum class SecretTouch {
  none,        // not by a touch
  activate,    // by any touch
  count,       // by any touch, which counts for the rules that wait for a number of touches
  taunt,       // by a taunt, which counts in the same way
  alien,       // by a touch while the little alien follows him
  skateboard,  // by a touch on a skateboard
};
void read_field(const FieldText& text, SecretTouch& touch);  // for FIELDS

// An invisible area of one cell, stretched by its scale. It stays active for the rest of the run.
struct obj_secrettrigger : Pickup {
  KIND(obj_secrettrigger, Pickup)
  FIELDS(trigger, active, func)
  int trigger = 0;  // the number of the portals that it opens
  bool active = false;
  SecretTouch func = SecretTouch::none;
  obj_secrettrigger();
  void room_start() override;
  void step() override;
  void touched_by(obj_player& player) override;
};
bool secret_check_trigger(int trigger);  // whether a trigger with that number is active in this room

// A pillar that shakes and lights up when a trigger on it is touched. Covers 64 x 192 from its upper left corner.
struct obj_pillarentrance : Instance {
  KIND(obj_pillarentrance, Instance)
  enum Alarms { calms_down };
  bool touched = false;  // shakes
  obj_pillarentrance();
  void alarm(int) override { touched = false; }
  void step() override;
  void draw() override;
};
