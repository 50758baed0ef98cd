#include "transformations/ghost.h"

DEFINE_KIND(obj_ghostdrapes)
DEFINE_KIND(obj_possessable)
DEFINE_KIND(obj_minecart)
DEFINE_KIND(obj_bigtombstone)
DEFINE_KIND(obj_randomobject)
