#include "enemies/roster/pepgoblin.h"

DEFINE_KIND(obj_pepgoblin_kickhitbox)
