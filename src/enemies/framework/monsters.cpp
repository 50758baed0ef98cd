#include "enemies/framework/monsters.h"

DEFINE_KIND(obj_monstertrackingrooms)
DEFINE_KIND(obj_pepanimatronicfollow)
DEFINE_KIND(obj_monster)
