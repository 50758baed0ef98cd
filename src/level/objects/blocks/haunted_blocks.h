#pragma once

#include "enemies/framework/hurtboxes.h"
#include "level/objects/blocks/blocks.h"

// A block that releases a ghost when it breaks.
struct obj_johndestructible : obj_destructibles {
  KIND(obj_johndestructible, obj_destructibles)
  obj_johndestructible();
  void shatter() override;
};

// The ghost from an obj_johndestructible. It glides to the edge of the view that the player faces, takes aim for two
// seconds, and charges. Only while it charges can it be touched and parried.
struct obj_johnghost : obj_baddiehurtbox {
  KIND(obj_johnghost, obj_baddiehurtbox)
  enum { glides, takes_aim, charges } state = glides;
  void create() override;
  void end_step() override;

 private:
  Ref<obj_player> playerid;          // its victim
  double targetx = 0, currentx = 0;  // where it takes aim, and where it is: pixels from the left edge of the view
  int attack_buffer = 120;           // frames until it charges
  void move_with_view();
  void begin_charge();
};
