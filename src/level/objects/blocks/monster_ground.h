#pragma once
// Monsters know no ordinary ground. A room gives them their own, which nobody else feels or sees.

#include "frame/thing.h"

struct MonsterMark : Instance {
  KIND(MonsterMark, Instance)
  explicit MonsterMark(Sprite shape = {}) { sprite = shape, visible = false; }
};

struct obj_monstersolid : MonsterMark {
  KIND(obj_monstersolid, MonsterMark)
  obj_monstersolid();
};
struct obj_monsterslope : MonsterMark {
  KIND(obj_monsterslope, MonsterMark)
  obj_monsterslope();
};

// Where one waits who was in the room first, and where one comes in from the next room: see tracker.h.
struct obj_doorMonster : MonsterMark {
  KIND(obj_doorMonster, MonsterMark)
  obj_doorMonster();
};
struct obj_hallwaymonster : MonsterMark {
  KIND(obj_hallwaymonster, MonsterMark)
  obj_hallwaymonster();
};

bool scr_monster_solid(const Thing& monster, double x, double y);
void scr_monster_collide(Thing& monster);  // one move; `grav` may pull it up
