#include "level/objects/secrets.h"

DEFINE_KIND(obj_hiddenobject)
