#include "transformations/ghost.h"

DEFINE_KIND(obj_ghostdrapes)
