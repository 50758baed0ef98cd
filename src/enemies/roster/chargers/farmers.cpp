#include "enemies/roster/chargers/farmers.h"

DEFINE_KIND(obj_peasanto)
DEFINE_KIND(obj_arcprojectile)
