#pragma once
// The ground of the monsters, and the marks at which they enter. Monsters pass through ordinary walls and floors: only
// obj_monstersolid and obj_monsterslope stop them. All these pieces are invisible, and stop nobody else.

#include "frame/thing.h"

struct MonsterMark : Instance {
  KIND(MonsterMark, Instance)
  explicit MonsterMark(Sprite shape = {}) {
    sprite = shape;
    visible = false;
  }
};

struct obj_monstersolid : MonsterMark {
  KIND(obj_monstersolid, MonsterMark)
  obj_monstersolid();
};
struct obj_monsterslope : MonsterMark {
  KIND(obj_monsterslope, MonsterMark)
  obj_monsterslope();
};

// Marks where a monster waits that was in the room before the player (enemies/monsters/tracker.h).
struct obj_doorMonster : MonsterMark {
  KIND(obj_doorMonster, MonsterMark)
  obj_doorMonster();
};
// Marks where a monster comes in from the next room.
struct obj_hallwaymonster : MonsterMark {
  KIND(obj_hallwaymonster, MonsterMark)
  obj_hallwaymonster();
};

bool scr_monster_solid(const Thing& monster, double x, double y);  // the ground would stop the monster there
void scr_monster_collide(Thing& monster);  // one frame's move; a negative `grav` pulls it upwards
