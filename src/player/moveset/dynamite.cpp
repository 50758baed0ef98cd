/*
 * Moves a bouncing stick that ends in a blast, which breaks blocks, kills some enemies and lifts a
 * player who holds jump. Each step, the stick bounces if it lands, looks at the place it would
 * reach, and then either explodes or moves on. The kind in obj_explosion decides both which blast
 * appears and whether the player's key can set it off.
 */
#include "player/moveset/dynamite.h"

#include "enemies/framework/baddie.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "sprites.h"

DEFINE_KIND(obj_dynamite)
DEFINE_KIND(obj_dynamiteexplosion)

void obj_dynamite::create() {
  sprite = spr_dynamite;
  mask = spr_player_mask;
  depth = -10;
  playerid = touching<obj_player>();
  if (!playerid) playerid = nearest<obj_player1>(x, y);
}

bool obj_dynamite::is_set_off() const {
  const bool is_from_boss = obj_explosion != &obj_dynamiteexplosion::kind;
  if (is_from_boss || !playerid) return false;
  const bool still_throws = playerid->state == states::dynamite;
  // The key counts only once the thrower has left the dynamite state, so that throwing does not
  // set the stick off.
  return playerid->key_shoot2 && !still_throws;
}

void obj_dynamite::step() {
  hsp = scale_x * movespeed;
  const bool lands = vsp > 0 && scr_solid(x, y + 1);
  // Six bounces bring the speed from 6 to 0; then the stick hops on the spot.
  if (lands) {
    vsp = -5;
    movespeed = std::max(movespeed - 1, 0.0);
  }
  const double next_x = x + hsp, next_y = y + vsp;
  const bool meets_block = touching<obj_destructibles>(next_x, next_y) || touching<obj_metalblock>(next_x, next_y);
  --countdown;
  if (countdown <= 0 || is_set_off() || meets_block) return explode();
  if (scr_solid(next_x, y)) scale_x = -scale_x;
  scr_collide();
}

void obj_dynamite::explode() {
  make(*obj_explosion, x, y);
  destroy(*this);
}

void obj_dynamiteexplosion::step() {
  Blast::step();
  for (auto& block : all_touching<obj_metalblock>(x, y)) destroy(block);
  for (auto& block : all_touching<obj_destructibles>(x, y))
    if (block.open_to(*this)) destroy(block);
}

void obj_dynamiteexplosion::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID && box.baddieID->instantkillable) box.baddieID->be_killed();
}

// A player who holds jump is thrown up, once. In the middle of another move, he keeps its state and pose.
void obj_dynamiteexplosion::touch(obj_player& player) {
  if (has_thrown_player || !player.key_jump2) return;
  has_thrown_player = true;
  const bool is_free = player.in(states::normal, states::jump) || player.hsp == 0;
  if (is_free) {
    player.state = states::jump;
    player.sprite = spr_playerV_superjump;
  }
  player.vsp = -20;
  player.frame = 0;
  // With jumpstop set, a check like the one in cut_low_jump does not halve this rise.
  player.jumpAnim = player.jumpstop = true;
}
