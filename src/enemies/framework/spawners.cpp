#include "enemies/framework/spawners.h"

DEFINE_KIND(obj_baddiespawner)
DEFINE_KIND(obj_arenaspawn)
DEFINE_KIND(obj_hardmode_ghost)
