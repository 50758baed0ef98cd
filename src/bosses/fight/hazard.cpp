#include "bosses/fight/hazard.h"

#include "bosses/fight/boss_effects.h"

DEFINE_KIND(ArenaHazard)

void ArenaHazard::alarm(int which) {
  if (which == copies) leave_copies_at_once();
}

void ArenaHazard::leave_copies_at_once() {
  leave_red_copy(*this);
  leave_copies();
}
