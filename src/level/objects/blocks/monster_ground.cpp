/*
 * Moves monsters over ground of their own. Both directions of a move are tested with
 * scr_monster_solid(), which asks only for the monsters' solids and slopes; the other two kinds
 * are mere marks.
 */
#include "level/objects/blocks/monster_ground.h"

#include "sprites.h"

DEFINE_KIND(MonsterMark)
DEFINE_KIND(obj_monstersolid)
DEFINE_KIND(obj_monsterslope)
DEFINE_KIND(obj_doorMonster)
DEFINE_KIND(obj_hallwaymonster)

obj_monstersolid::obj_monstersolid() : MonsterMark(spr_monstersolid) {}
obj_monsterslope::obj_monsterslope() : MonsterMark(spr_monsterslope) {}
obj_doorMonster::obj_doorMonster() : MonsterMark(spr_doormarker) {}
obj_hallwaymonster::obj_hallwaymonster() : MonsterMark(spr_doormarker) {}

bool scr_monster_solid(const Thing& monster, double x, double y) {
  return monster.touching<obj_monstersolid>(x, y) || monster.check_slope(obj_monsterslope::kind, x, y);
}

void scr_monster_collide(Thing& monster) {
  monster.move_y(scr_monster_solid);
  monster.move_x(scr_monster_solid, {.ledge = 4});
  constexpr double top_speed = 20;  // pixels a frame, the way gravity pulls
  // Multiplying by the sign lets one test serve both directions: with a grav of -0.5 and a vsp of
  // -20 the product is 20, and the pull stops.
  if (monster.vsp * sign(monster.grav) < top_speed) monster.vsp += monster.grav;
  monster.grounded = scr_monster_solid(monster, monster.x, monster.y + 1);
}
