#include "transformations/balloon.h"

DEFINE_KIND(obj_balloongrabbableeffect)
