#pragma once
// Flags of the stories. Each is also kept in the save's section "cutscene", under a key of its own: `hatcutscene2`
// under "hat2".

#include "frame/savesystem.h"
#include "story/globals.h"

// Reads the save only once, and then remembers the answer in the flag.
inline bool story_knows(StoryFlag& flag) {
  if (!flag.known()) flag = savesystem().ini_str.flag("cutscene", flag.key());
  return static_cast<bool>(flag);
}

inline void tell_story(StoryFlag& flag) {  // reaches the file with the next save
  flag = true;
  savesystem().ini_str.set("cutscene", flag.key(), true);
}
