// Things that older maps may know by other names than today's.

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
