#include "attic/enemies/arena_waves.h"

DEFINE_KIND(obj_arenaspawnpoint)

void scr_add_wave(WavePlan& plan, int wave, int index, Kind& kind, bool random, int spawn_id) {
  plan[{wave, index}] = {&kind, random ? std::nullopt : std::optional(spawn_id)};
}
