#include "enemies/framework/monsters.h"

#include "sprites.h"

DEFINE_KIND(obj_monstertrackingrooms)
DEFINE_KIND(obj_pepanimatronicfollow)
DEFINE_KIND(obj_monster)
DEFINE_KIND(obj_monstersolid)

obj_monstersolid::obj_monstersolid() {
  sprite = spr_monstersolid;
  visible = false;
}
