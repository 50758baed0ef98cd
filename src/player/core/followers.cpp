#include "player/core/followers.h"

DEFINE_KIND(obj_followcharacter)
DEFINE_KIND(obj_farmer1follow)
DEFINE_KIND(obj_farmer2follow)
DEFINE_KIND(obj_farmer3follow)
