#pragma once

#include "frame/languages.h"
#include "tests/stage.h"

// A player on a stage where texts can be shown
struct TextStage : testing::Test {
  Stage stage{{"........................................",
               "........................................",
               "....................P...................",
               "########################################"}};
  obj_player1& player = stage.player();
  TextStage() {
    scr_get_languages();
    make_fonts();
    stage.run(2);
  }
};
