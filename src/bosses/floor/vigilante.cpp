#include "bosses/floor/vigilante.h"

DEFINE_KIND(obj_revolvershot)
