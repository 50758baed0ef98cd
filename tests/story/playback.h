/*
 * Runs cutscene steps on a small stage and counts the frames they take.
 */
#pragma once

#include "story/cutscene.h"
#include "tests/stage.h"

struct Cutscene : testing::Test {
  Stage stage{{"....................#",
               "....................#",
               "...P................#",
               "#####################"}};
  obj_player1& player = stage.player();

  // How many frames it takes, up to 500
  int play(std::vector<cutscene_step> steps) {
    const Ref<obj_cutscene_handler> runner = do_dialog_cutscene(std::move(steps));
    int frames = 0;
    // The reference turns false once the handler is gone. A result of 500 can mean that it was
    // still running.
    for (; runner && frames < 500; ++frames) stage.run(1);
    return frames;
  }
};
