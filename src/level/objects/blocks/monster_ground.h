#pragma once
// The ground of the monsters. They pass through ordinary walls and floors, and are stopped only by these pieces, which
// are invisible and stop nobody else.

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

// The place of a monster that was in the room before the player (enemies/monsters/tracker.h)
struct obj_doorMonster : MonsterMark {
  KIND(obj_doorMonster, MonsterMark)
  obj_doorMonster();
};
// The place at which a monster comes in from the next room
struct obj_hallwaymonster : MonsterMark {
  KIND(obj_hallwaymonster, MonsterMark)
  obj_hallwaymonster();
};

bool scr_monster_solid(const Thing& monster, double x, double y);
void scr_monster_collide(Thing& monster);  // one frame's move; a negative `grav` pulls it upwards
