#pragma once
// For walkers that a ghost has taken over. The ghost's player steers the host, and can make it attack as an elite does.
// That attack kills other enemies.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"

inline constexpr double possessed_dash = 8;  // pixels a frame

// Moves the host as the player wants. The slap key starts the attack.
inline void steer_host(obj_baddie& host) {
  host.scr_enemy_ghostpossess();
  if (host.state != states::ghostpossess || !host.playerid->key_slap2) return;
  host.show(host.breed->rage.look);
  host.ragedash = host.breed->rage.length;
  host.hsp = 0;
  host.flash = true;
  create_heatattack_afterimage(host.x, host.y, host.sprite, host.frame, host.scale_x);
}

// One frame of the attack. The host stands still while it winds up, when `speed` is 0, and harms nobody yet.
inline void run_down_friends(obj_baddie& host, double speed) {
  host.playerid->x = host.x;  // the ghost comes along
  host.playerid->y = host.y;
  host.hsp = speed * host.facing();
  auto* other = host.touching<obj_baddie>(host.x + host.hsp, host.y);
  if (speed != 0 && other && other->destroyable) destroy(*other);
}
