#include "level/cycle/losing.h"

DEFINE_KIND(obj_timesup)
DEFINE_KIND(obj_backtohub_fadeout)
DEFINE_KIND(obj_respawnfade)
