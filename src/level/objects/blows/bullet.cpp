#include "level/objects/blows/bullet.h"

#include "enemies/framework/remains.h"
#include "global.h"
#include "level/objects/blocks/electric_walls.h"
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

double obj_shotgunbullet::stride() const { return sign(scale_x) * spd; }

void obj_shotgunbullet::step() {
  if (shotgun) break_shotgun_blocks(*this, stride());
  x += stride();
  y -= spdh;
  strike_ahead();
}

// Breaks the blocks that the next move would reach, and ends the bullet at a wall.
void obj_shotgunbullet::strike_ahead() {
  const double ahead = x + stride();
  for (auto& block : all_touching<obj_destructibles>(ahead, y)) {
    // A one-way block decides by itself, at the bullet's touch, whether this is its open side.
    const bool decides_itself = heeds_one_way() && block.is<obj_onewaybigblock>();
    if (!decides_itself) destroy(block);
  }
  if (hits_wall(ahead) || outside_view()) destroy(*this);
}

// Electric walls, shotgun blocks and one-way blocks do not stop the bullet.
bool obj_shotgunbullet::hits_wall(double ahead) const {
  const bool passes = touching<obj_electricwall>(ahead, y) || touching<obj_shotgunblock>(ahead, y) ||
                      touching<obj_onewaybigblock>(ahead, y);
  return !passes && touching<obj_solid>(ahead, y);
}

void obj_shotgunbullet::touch(obj_baddiecollisionbox& box) {
  if (!box.open()) return;
  obj_baddie& enemy = *box.baddieID;
  global.combotime = full_combotime;  // also for `important` enemies, whose death does not count
  enemy.be_shot(*this);
}

void obj_shotgunbullet::destroyed() {
  if (pistol) {
    auto& spent = make<obj_sausageman_dead>(x, y);
    spent.sprite = spr_vavazuzbullet_dead;
    spent.scale_x = scale_x;
  }
  constexpr int spread = 25;  // pixels
  for (int i = 0; i < 6; ++i) create_particle(x - smoke_behind * scale_x, y, Puff::explosion, spread);
}
