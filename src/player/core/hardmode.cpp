#include "player/core/hardmode.h"

DEFINE_KIND(obj_hardmode)
