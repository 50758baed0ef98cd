#include "transformations/knight.h"

DEFINE_KIND(obj_swordstone)
DEFINE_KIND(obj_thunder)
