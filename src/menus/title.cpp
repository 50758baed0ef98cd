#include "menus/title.h"

DEFINE_KIND(obj_mainmenu)
DEFINE_KIND(obj_mainmenuselect)
