/*
 * Plays scenes on a small walled stage and measures them in frames, by running the stage until the
 * handler of the scene is gone.
 */
#pragma once

#include "story/cutscene.h"
#include "tests/stage.h"

inline Room add_empty_room(const char* name) {
  add_room(room_of_terrain(room_named(name), {"....", "....", "####"}));
  return room_named(name);
}

struct Cutscene : testing::Test {
  Stage stage{{"....................#",
               "....................#",
               "...P................#",
               "#####################"}};
  obj_player1& player = stage.player();

  // Plays a scene, and returns how many frames it took: at most `patience`.
  static constexpr int patience = 500;
  int frames_of(std::vector<cutscene_step> steps) {
    const Ref<obj_cutscene_handler> runner = do_dialog_cutscene(std::move(steps));
    int frames = 0;
    // A scene that does not end in time gives 500, and its handler stays in the world.
    for (; runner && frames < patience; ++frames) stage.run(1);
    return frames;
  }
};
