/*
 * Keeps the ice hidden until the fight of the boxes is down to five hits, then reveals it and
 * sends players who stand on it into a slide.
 */
#include "enemies/roster/set_pieces/ice.h"

#include "enemies/roster/set_pieces/presents.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_iceblockminiboss)

void obj_iceblockminiboss::create() {
  sprite = spr_iceblockminiboss;
  visible = false;
}

static void send_sliding(obj_player& player) {
  if (player.is(traits::knight) && player.state != states::knightpepbump) {
    player.state = states::knightpepslopes;
  } else {
    player.state = states::slipnslide;
    player.sprite = player.spr_slipnslide;
  }
  // Lifts slow players to 12 but does not brake faster ones: 8 becomes 12, 15 stays 15.
  player.movespeed = std::max(player.movespeed, 12.0);
}

void obj_iceblockminiboss::step() {
  constexpr int hits_left = 5;
  const bool is_late_in_fight = exists<obj_presentbox>() && global.boxhp <= hits_left;
  if (!visible && is_late_in_fight) {
    visible = true;
    for (int i = 0; i < 4; ++i) create_debris(x, y, spr_iceblock_debris);
  }
  if (!visible) return;
  // Tests one pixel higher, to catch players who merely stand on top.
  for (auto& player : all_touching<obj_player>(x, y - 1))
    if (!player.beyond_reach()) send_sliding(player);
}
