/*
 * Enters an enemy in a wave plan; a second entry for the same wave and turn replaces the first.
 */
#include "attic/enemies/arena_waves.h"

DEFINE_KIND(obj_arenaspawnpoint)

void scr_add_wave(WavePlan& plan, int wave, int turn, Kind& kind, bool random, int spawn_id) {
  plan[{wave, turn}] = {&kind, random ? std::nullopt : std::optional(spawn_id)};
}
