// An enemy that a ghost steers: a player who has taken it over.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"

void obj_baddie::scr_enemy_ghostpossess() {
  if (!playerid) return walk_on();
  obj_player& ghost = *playerid;
  ghost.x = x;
  ghost.y = y;
  const double move = ghost.key_left + ghost.key_right;
  possess_movespeed = move ? std::min(possess_movespeed + 0.5, 6.0) : 0;
  hsp = move * possess_movespeed;
  sprite = move ? walkspr : idlespr;
  if (move) scale_x = move;
  if (!ghost.key_up2) return;
  ghost.state = states::ghost;
  ghost.vsp = -10;
  ghost.visible = true;
  create_particle(ghost.x, ghost.y, Puff::poof);
  state = states::stun;
  stunned = 50;
}
