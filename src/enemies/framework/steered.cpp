// An enemy that a ghost steers: a player who has taken it over.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"

void obj_baddie::scr_enemy_ghostpossess() {
  if (playerid) be_steered(*playerid);
  else walk_on();
}

// The ghost rises out of the enemy, which stays behind stunned.
static void let_ghost_out(obj_baddie& host, obj_player& ghost) {
  ghost.state = states::ghost;
  ghost.vsp = -10;
  ghost.visible = true;
  create_particle(ghost.x, ghost.y, Puff::poof);
  host.state = states::stun;
  host.stunned = 50;
}

void obj_baddie::be_steered(obj_player& ghost) {
  ghost.x = x;
  ghost.y = y;
  constexpr double gain = 0.5, top_speed = 6;                 // pixels a frame
  const double direction = ghost.key_left + ghost.key_right;  // `key_left` is -1 while it is held
  possess_movespeed = direction ? std::min(possess_movespeed + gain, top_speed) : 0;
  hsp = direction * possess_movespeed;
  sprite = direction ? walkspr : idlespr;
  if (direction) scale_x = direction;
  if (ghost.key_up2) let_ghost_out(*this, ghost);
}
