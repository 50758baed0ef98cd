#include "player/moveset/taunt.h"

DEFINE_KIND(obj_parryhitbox)
