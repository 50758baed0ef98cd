#include "player/moveset/dynamite.h"

#include "enemies/framework/baddie.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/player.h"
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

void obj_dynamite::step() {
  hsp = scale_x * movespeed;
  if (vsp > 0 && scr_solid(x, y + 1)) {
    vsp = -5;
    movespeed = std::max(movespeed - 1, 0.0);
  }
  const bool thrown_by_boss = obj_explosion != &obj_dynamiteexplosion::kind;
  const bool still_throws = playerid && playerid->state == states::dynamite;
  const bool set_off = !thrown_by_boss && playerid && playerid->key_shoot2 && !still_throws;
  const bool meets_block =
      touching<obj_destructibles>(x + hsp, y + vsp) || touching<obj_metalblock>(x + hsp, y + vsp);
  --countdown;
  if (set_off || meets_block || countdown <= 0) return explode();
  if (scr_solid(x + hsp, y)) scale_x = -scale_x;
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

// A player who holds jump in the blast is thrown up by it, once.
void obj_dynamiteexplosion::touch(obj_player& player) {
  if (launched || !player.key_jump2) return;
  launched = true;
  if (player.in(states::normal, states::jump) || player.hsp == 0) {
    player.state = states::jump;
    player.sprite = spr_playerV_superjump;  // drawn for "V", whose weapon dynamite is
  }
  player.vsp = -20;
  player.frame = 0;
  player.jumpAnim = player.jumpstop = true;
}
