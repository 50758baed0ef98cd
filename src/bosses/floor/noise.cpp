#include "bosses/floor/noise.h"

DEFINE_KIND(obj_noiseboss)
DEFINE_KIND(obj_noisebombboss)
