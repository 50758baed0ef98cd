/*
 * Defines the kinds of the marks, and answers two questions by walking over instances until the
 * first yes.
 */
#include "frame/marks.h"

DEFINE_KIND(Lockdown)
DEFINE_KIND(Interlude)
DEFINE_KIND(Truce)
DEFINE_KIND(Fight)
DEFINE_KIND(Hunter)
DEFINE_KIND(SearchLight)
DEFINE_KIND(Speaker)
DEFINE_KIND(MiddleGround)
DEFINE_KIND(RideShow)
DEFINE_KIND(SecretRoom)

bool pause_is_barred() {
  for (const Instance& one : all<Instance>())
    if (const auto* bar = dynamic_cast<const BarsPause*>(&one); bar && bar->bars_pause()) return true;
  return false;
}

bool Speaker::is_cut_off() const {
  // If two speak at once, each finds the other, so both count as cut off.
  for (const auto& other : all<Speaker>())
    if (&other != this && other.speaks()) return true;
  return false;
}
