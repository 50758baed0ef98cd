/*
 * Defines the kind `obj_monster`, which adds no behaviour to `Thing`.
 */
#include "enemies/framework/monster.h"

DEFINE_KIND(obj_monster)
