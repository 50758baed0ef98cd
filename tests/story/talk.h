#pragma once

#include "frame/languages.h"
#include "story/dialog.h"
#include "tests/stage.h"

// A player on a stage where texts can be shown
struct Talk : testing::Test {
  Stage stage{{"........................................",
               "........................................",
               "....................P...................",
               "########################################"}};
  obj_player1& player = stage.player();
  Talk() {
    scr_get_languages();
    make_fonts();
    stage.run(2);
  }

  obj_dialogcontroller& box() { return stage.find<obj_dialogcontroller>(); }
  // The first press shows the whole line, the second goes on.
  void read_line() { stage.play("none*2 jump none*3 jump"); }
};
