#include "bosses/floor/dizirozad.h"

DEFINE_KIND(obj_dizirozad)
DEFINE_KIND(obj_dizirozadbowlingball)
DEFINE_KIND(obj_dizirozadGIANTbowlingball)
DEFINE_KIND(obj_dizirozadartdude)
