#include "level/objects/toys/charswitch.h"

DEFINE_KIND(obj_charswitch_intro)
