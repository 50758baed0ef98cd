#include "bosses/floor/controller.h"

DEFINE_KIND(obj_bosscontroller)
DEFINE_KIND(obj_hpeffect)
DEFINE_KIND(obj_vigilante_duelintro)
