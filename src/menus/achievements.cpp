#include "menus/achievements.h"

DEFINE_KIND(obj_achievementtracker)
DEFINE_KIND(obj_confettieffect)
