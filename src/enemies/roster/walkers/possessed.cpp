#include "enemies/roster/walkers/possessed.h"

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"

void steer_host(obj_baddie& host, obj_player& ghost) {
  host.obj_baddie::be_steered(ghost);  // the walk that all hosts share; the kind's own `be_steered` calls this function
  const bool ghost_has_left = host.state != states::ghostpossess;
  if (ghost_has_left || !ghost.key_slap2) return;
  host.show(host.breed->rage.look);
  host.ragedash = host.breed->rage.length;
  host.hsp = 0;
  host.flash = true;
  create_heatattack_afterimage(host.x, host.y, host.sprite, host.frame, host.scale_x);
}

void attack_with_host(obj_baddie& host, obj_player& ghost, bool winds_up) {
  ghost.x = host.x;  // the ghost comes along
  ghost.y = host.y;
  host.hsp = 0;
  if (winds_up) return;
  constexpr double dash = 8;  // pixels a frame
  host.hsp = dash * host.facing();
  auto* enemy = host.touching<obj_baddie>(host.x + host.hsp, host.y);
  if (enemy && enemy->destroyable) destroy(*enemy);
}
