// Today's things under older names, for maps from outside. No map of the house uses these names.

#include "presentation/effects/effects.h"
#include "presentation/music.h"

struct object189 : obj_pizzadebris {
  KIND(object189, obj_pizzadebris)
};
DEFINE_KIND(object189)

struct obj_musicOLD : obj_music {
  KIND(obj_musicOLD, obj_music)
};
DEFINE_KIND(obj_musicOLD)
