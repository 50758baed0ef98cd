#pragma once

#include "attic/story/dialog.h"
#include "tests/story/text_stage.h"

struct Talk : TextStage {
  obj_dialogcontroller& box() { return stage.find<obj_dialogcontroller>(); }
  // The first press shows the whole line, the second goes on.
  void read_line() { stage.play("none*2 jump none*3 jump"); }
};
