#include "level/objects/doors.h"

DEFINE_KIND(obj_door)
DEFINE_KIND(obj_hallway)
DEFINE_KIND(obj_verticalhallway)
DEFINE_KIND(obj_boxofpizza)
DEFINE_KIND(obj_uparrowhitbox)
DEFINE_KIND(obj_uparrow)
