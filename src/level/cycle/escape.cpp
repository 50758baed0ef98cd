#include "level/cycle/escape.h"

DEFINE_KIND(obj_escapespawn)
