// An enemy that a ghost steers: a player who has taken it over.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"

void obj_baddie::scr_enemy_ghostpossess() {
  if (!playerid) return walk_on();
  obj_player& ghost = *playerid;
  ghost.x = x;
  ghost.y = y;
  const double direction = ghost.key_left + ghost.key_right;  // `key_left` is -1 while it is held
  possess_movespeed = direction ? std::min(possess_movespeed + 0.5, 6.0) : 0;
  hsp = direction * possess_movespeed;
  sprite = direction ? walkspr : idlespr;
  if (direction) scale_x = direction;

  if (!ghost.key_up2) return;
  ghost.state = states::ghost;  // leaves the enemy upwards
  ghost.vsp = -10;
  ghost.visible = true;
  create_particle(ghost.x, ghost.y, Puff::poof);
  state = states::stun;
  stunned = 50;
}
