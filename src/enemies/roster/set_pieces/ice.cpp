// The ice in the floor of the fight against the boxes: see presents.h.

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
  player.movespeed = std::max(player.movespeed, 12.0);
}

void obj_iceblockminiboss::step() {
  if (!visible) {
    constexpr int comes_at = 5;  // a value of `global.boxhp`
    if (global.boxhp > comes_at || !exists<obj_presentbox>()) return;
    visible = true;
    for (int i = 0; i < 4; ++i) create_debris(x, y, spr_iceblock_debris);
  }
  for (auto& player : all_touching<obj_player>(x, y - 1))
    if (!player.beyond_reach()) send_sliding(player);
}
