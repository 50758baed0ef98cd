#pragma once
// What everybody knows: `global.panic`, `global.combo`. Each subsystem keeps its own in its globals.h.
//
//   global = {};   a new game: everything is back at its start value, but for what is `Kept`
//
// Numbers count, flags are bool, an empty text, Ref, Id, Room or Sprite says "none".

#include "bosses/globals.h"
#include "devtools/globals.h"
#include "enemies/globals.h"
#include "frame/globals.h"
#include "input/globals.h"
#include "level/globals.h"
#include "player/globals.h"
#include "presentation/globals.h"
#include "sound/globals.h"
#include "story/globals.h"

// Belongs to the person at the screen, not to a game: a new game leaves it alone. Each of these can
// be put back by itself: `static_cast<Options&>(global) = {}`.
struct Kept : Options, Languages, InputSettings, Mods {
  Kept() = default;
  Kept(const Kept&) = default;
  Kept& operator=(const Kept&) { return *this; }
};

struct Global : Kept,
                FrameGlobals,
                SoundGlobals,
                PlayerGlobals,
                PresentationGlobals,
                LevelGlobals,
                EnemyGlobals,
                BossGlobals,
                StoryGlobals,
                DevGlobals {
  Global();  // these four are in global.cpp: each file that includes this would compile them anew
  Global(const Global&);
  Global& operator=(const Global&);
  ~Global();
};

extern Global global;
