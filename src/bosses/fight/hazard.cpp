/*
 * Leaves red copies in a chain: each alarm plans the next.
 */
#include "bosses/fight/hazard.h"

#include "bosses/fight/boss_effects.h"

DEFINE_KIND(ArenaHazard)

void ArenaHazard::alarm(int which) {
  if (which != next_copy) return;
  leave_red_copy(*this);
  plan_next_copy();
}
