#include "transformations/bomb.h"

DEFINE_KIND(obj_bombexplosion)
