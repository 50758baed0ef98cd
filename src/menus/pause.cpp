#include "menus/pause.h"

DEFINE_KIND(obj_pause)
