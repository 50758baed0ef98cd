/*
 * Defines the kind `obj_charswitch_intro`, and adds no behaviour to it.
 */
#include "level/objects/charswitch.h"

DEFINE_KIND(obj_charswitch_intro)
