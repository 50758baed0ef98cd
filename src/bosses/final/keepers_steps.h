#pragma once

#include "engine/world.h"
#include "sound/events.h"
#include "sprites.h"

// The sound of the steps with which the keeper of the clock skips across the roof.
class KeepersSteps {
 public:
  void sound(const Instance& keeper) {  // every frame
    const int drawing = keeper.picture();
    const bool steps = keeper.sprite == spr_zadivadaz_giddy && (drawing == 2 || drawing == 6);
    if (steps && !steppysnd) sound_event_one_shot_3d("event:/sfx/zadivadaz/step", keeper.x, keeper.y + 40);
    steppysnd = steps;
  }

 private:
  bool steppysnd = false;  // the step that shows has sounded
};
