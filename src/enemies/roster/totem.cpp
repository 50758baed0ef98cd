#include "enemies/roster/totem.h"

DEFINE_KIND(obj_totem)
