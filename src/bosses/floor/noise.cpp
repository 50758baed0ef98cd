#include "bosses/floor/noise.h"

DEFINE_KIND(obj_noiseboss)
