#pragma once
// The variables that all subsystems share: `global.panic`, `global.combo`. Each subsystem declares its own in its
// globals.h.
//
//   global = {};   a new game: sets everything back to its start value, except what is in `Kept`
//
// An empty text, Ref, Id, Room or Sprite means "none".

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

// What belongs to the person at the screen, and stays as it is in a new game. Each base can be set back by itself:
// `static_cast<Options&>(global) = {}`.
struct Kept : Options, Languages, InputSettings, Mods {
  Kept() = default;
  Kept(const Kept&) = default;
  Kept& operator=(const Kept&) { return *this; }  // so that `global = {}` changes nothing here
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
  Global();
  Global(const Global&);
  Global& operator=(const Global&);
  ~Global();
};

extern Global global;
