#pragma once
// The triggers for which the rules of secrets wait, and the pillar that shows that one was touched.

#include "level/cycle/finds/pickup.h"

// An invisible area of one cell, stretched by its scale. In a room file: func = count, activate, taunt (counts a taunt
// there), alien or skateboard (activated by a player who brings one).
struct obj_secrettrigger;
using TriggerTouch = void (*)(obj_secrettrigger&, obj_player&);
void secret_touch_activate(obj_secrettrigger& trigger, obj_player&);
void secret_touch_count(obj_secrettrigger& trigger, obj_player&);  // also raises the manager's `touchedtriggers`, once
void read_field(const FieldText& text, TriggerTouch& field);       // for FIELDS

struct obj_secrettrigger : Pickup {
  KIND(obj_secrettrigger, Pickup)
  FIELDS(trigger, active, func)
  int trigger = 0;  // the number of the portals that it opens
  bool active = false;
  TriggerTouch func = nullptr;  // called in every frame of a touch
  obj_secrettrigger();
  void room_start() override;
  void step() override;
  void touched_by(obj_player& player) override;

 private:
  void keep() const;
};
bool secret_check_trigger(int trigger);  // whether a trigger with that number is active in this room

// A pillar that shakes and lights up when a trigger on it is touched. 64 x 192 from its upper left corner.
struct obj_pillarentrance : Instance {
  KIND(obj_pillarentrance, Instance)
  enum Alarms { calms_down };
  bool touched = false;  // it shakes
  obj_pillarentrance();
  void alarm(int) override { touched = false; }
  void step() override;
  void draw() override;
};
