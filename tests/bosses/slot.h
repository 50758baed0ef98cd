#pragma once
// Helpers for tests that look at the save on disk.

#include "frame/savesystem.h"
#include "tests/stage.h"

// A save or a load starts some frames after it was asked for.
inline void wait_for_disk(Stage& s) {
  for (int frames = 0; frames < 30; ++frames) {
    files::finish();
    s.run(1);
  }
}
inline void open_slot(Stage& s) {
  savesystem().load(1);
  wait_for_disk(s);
}
