#include "enemies/framework/baddie.h"

DEFINE_KIND(obj_baddie)
DEFINE_KIND(obj_baddiecollisionbox)
DEFINE_KIND(obj_sausageman_dead)
