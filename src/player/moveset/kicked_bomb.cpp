/*
 * Moves a bomb at constant speed and breaks blocks ahead; wall and enemy both end it through
 * destroy, so the blast is made in one place.
 */
#include "player/moveset/kicked_bomb.h"

#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/blasts.h"
#include "sprites.h"

DEFINE_KIND(obj_playerbomb)

void obj_playerbomb::create() {
  sprite = spr_playerN_noisebombslide;
  mask = spr_player_mask;
  frame_speed = 0.35;
  depth = -10;
}

void obj_playerbomb::step() {
  constexpr double speed = 15;  // pixels a frame
  hsp = scale_x * speed;
  const auto blocks = all_touching<obj_destructibles>(x + hsp, y);
  // While any block is in reach, a wall beside it does not count yet.
  const bool meets_wall = blocks.empty() && touching<obj_solid>(x + hsp, y);
  if (meets_wall) return destroy(*this);
  for (auto& block : blocks) destroy(block);
  scr_collide();
}

void obj_playerbomb::touch(obj_baddie& enemy) {
  if (!enemy.invincible) destroy(*this);
}

void obj_playerbomb::destroyed() { make<obj_playerexplosion>(x, y); }
