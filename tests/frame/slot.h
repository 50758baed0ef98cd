#pragma once
// Loads and saves a slot during a test in which somebody plays.

#include "frame/savesystem.h"
#include "tests/stage.h"

// Deletes all saves. A test that begins several games does this before each of them.
inline void forget_saves() {
  files::finish();
  std::filesystem::remove_all(files::save_folder());
}

// Lets the store do what it was asked for. It begins some frames later.
inline void wait_for_disk(Stage& s) {
  constexpr int long_enough = 30;
  for (int frames = 0; frames < long_enough; ++frames) {
    files::finish();
    s.run(1);
  }
}
inline void open_slot(Stage& s) {
  savesystem().load(1);
  wait_for_disk(s);
}
