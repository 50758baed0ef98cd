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
  const Point ahead{bullet.x + stride, bullet.y}, above{bullet.x, bullet.y - bullet.spdh};
  for (const Point next : {ahead, above})
    for (auto& block : bullet.all_touching<obj_shotgunblock>(next.x, next.y)) destroy(block);
}

// Electric walls, shotgun blocks and one-way blocks do not stop the bullet. The other obj_destructibles ahead are
// broken by now.
static bool hits_wall(const obj_shotgunbullet& bullet, double ahead) {
  const bool passes = bullet.touching<obj_electricwall>(ahead, bullet.y) ||
                      bullet.touching<obj_shotgunblock>(ahead, bullet.y) ||
                      bullet.touching<obj_destructibles>(ahead, bullet.y);
  return !passes && bullet.touching<obj_solid>(ahead, bullet.y);
}

void obj_shotgunbullet::step() {
  const bool has_lost_rat = vedir && !brickid;
  if (has_lost_rat) return destroy(*this);
  const double stride = sign(scale_x) * spd;
  if (shotgun) break_shotgun_blocks(*this, stride);
  if (!vedir) {
    x += stride;
    y -= spdh;
  }

  const double ahead = x + stride;
  for (auto& block : all_touching<obj_destructibles>(ahead, y))
    if (!heeds_one_way() || !block.is<obj_onewaybigblock>()) destroy(block);
  if (hits_wall(*this, ahead) || outside_view()) destroy(*this);
}

void obj_shotgunbullet::touch(obj_baddiecollisionbox& box) {
  if (!box.open()) return;
  obj_baddie& enemy = *box.baddieID;
  global.combotime = 60;  // also for `important` enemies, whose death does not count
  if (vedir && enemy.dies_of_hit()) notification_push(Notice::rat_ball_killed, {current_room(), enemy.own_kind()});
  enemy.be_shot(*this);
}

// Follows the rat.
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
  const bool flies_down = sprite == sprite10391;  // fired at the ground: its smoke rises behind it
  const double puffs_at = flies_down ? x - 32 * scale_x : x;
  for (int i = 0; i < 6; ++i) create_particle(puffs_at, y, Puff::explosion, 25);
}
