#include "transformations/brickball.h"

DEFINE_KIND(obj_brickball)
