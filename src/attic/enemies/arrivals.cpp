/*
 * Drops a dazed enemy from above the first player at regular intervals, as long as there is a
 * player and the room is not too full.
 */
#include "attic/enemies/arrivals.h"

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_arenaspawnpoint)
DEFINE_KIND(obj_enemyrain)

void obj_enemyrain::alarm(int) {
  constexpr int most_enemies = 20;
  constexpr double margin = 200;  // pixels to either end of the room
  // Set before the checks below, so a drop that is skipped does not end the rain.
  alarms[0] = between_enemies;
  const auto* player = first<obj_player1>();
  if (!player || count<obj_baddie>() >= most_enemies) return;
  const std::vector<Kind*> kinds = breeds_with(&Breed::dropped_by_ghost);
  // `std::clamp` needs its upper bound no lower than its lower one. In a room 300 wide, 300 - 200
  // = 100 is raised to 200, and the enemy appears at 200.
  const double at = std::clamp(player->x + chance.real(-500, 500), margin, std::max(room_width() - margin, margin));
  auto& enemy = static_cast<obj_baddie&>(make(*chance.one_of(kinds), at, player->y - 200));
  enemy.important = true;
  enemy.state = states::stun;
  enemy.stunned = 50;
  make<obj_pizzaportalfade>(enemy.x, enemy.y);
}
