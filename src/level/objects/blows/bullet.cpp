#include "level/objects/blows/bullet.h"

#include "enemies/framework/remains.h"
#include "frame/notifications.h"
#include "global.h"
#include "level/objects/blocks/special_blocks.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_shotgunbullet)

void obj_shotgunbullet::create() {
  sprite = spr_shotgunbullet;
  frame_speed = 0.5;
  if (const auto* owner = nearest<obj_player>(x, y)) scale_x = owner->xscale;
}

static void break_shotgun_blocks(const obj_shotgunbullet& bullet, double stride) {
  for (const Point next : {Point{bullet.x + stride, bullet.y}, {bullet.x, bullet.y - bullet.spdh}})
    for (auto& block : bullet.all_touching<obj_shotgunblock>(next.x, next.y)) destroy(block);
}

void obj_shotgunbullet::step() {
  if (vedir && !brickid) return destroy(*this);
  const double stride = sign(scale_x) * spd;
  if (shotgun) break_shotgun_blocks(*this, stride);
  if (!vedir) {
    x += stride;
    y -= spdh;
  }

  const double ahead = x + stride;
  for (auto& block : all_touching<obj_destructibles>(ahead, y))
    if (!heeds_one_way() || !block.is<obj_onewaybigblock>()) destroy(block);
  const bool passes = touching<obj_electricwall>(ahead, y) || touching<obj_shotgunblock>(ahead, y) ||
                      touching<obj_destructibles>(ahead, y);
  if ((touching<obj_solid>(ahead, y) && !passes) || outside_view()) destroy(*this);
}

void obj_shotgunbullet::touch(obj_baddiecollisionbox& box) {
  if (!box.open()) return;
  obj_baddie& enemy = *box.baddieID;
  global.combotime = 60;  // also for `important` enemies, which else count nowhere
  if (vedir && enemy.dies_of_hit()) notification_push(Notice::rat_ball_killed, {current_room(), enemy.own_kind()});
  enemy.be_shot(*this);
}

void obj_shotgunbullet::end_step() {
  if (!vedir) return;
  if (!brickid) return destroy(*this);
  x = brickid.get()->x;
  y = brickid.get()->y;
}

void obj_shotgunbullet::destroyed() {
  if (pistol) {
    auto& spent = make<obj_sausageman_dead>(x, y);
    spent.sprite = spr_vavazuzbullet_dead;
    spent.scale_x = scale_x;
  }
  double puffs_at = x;
  if (sprite == sprite10391) puffs_at -= 32 * scale_x;
  for (int i = 0; i < 6; ++i) create_particle(puffs_at, y, Puff::explosion, 25);
}
