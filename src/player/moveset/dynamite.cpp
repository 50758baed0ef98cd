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

// The thrower's shoot key sets the stick off, once he has thrown it. The sticks of a boss, which have an explosion of
// their own, do not hear it.
static bool is_set_off(const obj_dynamite& stick) {
  const bool thrown_by_boss = stick.obj_explosion != &obj_dynamiteexplosion::kind;
  if (thrown_by_boss || !stick.playerid) return false;
  return stick.playerid->key_shoot2 && stick.playerid->state != states::dynamite;
}

static bool meets_block(const obj_dynamite& stick) {
  const double next_x = stick.x + stick.hsp, next_y = stick.y + stick.vsp;
  return stick.touching<obj_destructibles>(next_x, next_y) || stick.touching<obj_metalblock>(next_x, next_y);
}

void obj_dynamite::step() {
  hsp = scale_x * movespeed;
  if (vsp > 0 && scr_solid(x, y + 1)) {
    vsp = -5;
    movespeed = std::max(movespeed - 1, 0.0);
  }
  --countdown;
  if (countdown <= 0 || is_set_off(*this) || meets_block(*this)) return explode();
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

// A player who holds jump in the blast is thrown up by it, once. In most moves he keeps his pose.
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
