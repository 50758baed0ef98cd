#include "transformations/grave.h"

DEFINE_KIND(obj_gravecorpse)
