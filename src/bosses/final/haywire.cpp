#include "bosses/final/haywire.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadaz_haywire)
DEFINE_KIND(obj_zadivadaz_cog)

obj_zadivadaz_haywire::obj_zadivadaz_haywire() {
  sprite = spr_zadivadaz_haywire;
  frame_speed = 0.35;
}

void obj_zadivadaz_haywire::create() {
  alarms[attacks] = 160;
  alarms[smokes] = 10;
}

void obj_zadivadaz_haywire::alarm(int which) {
  if (which == smokes) smoke();
  else begin_attack();
}

void obj_zadivadaz_haywire::smoke() {
  for (int left = chance_of_looks.whole(2, 4); left > 0; --left)
    create_heatpuff(x + chance_of_looks.whole(-50, 50), y + chance_of_looks.whole(-50, 50));
  alarms[smokes] = 10 + chance_of_looks.whole(0, 10);
}

void obj_zadivadaz_haywire::begin_attack() {
  alarms[attacks] = 420 + chance.whole(-10, 30);
  shot_ = false;
  sprite = spr_zadivadaz_haywireattack;
  frame = 0;
}

void obj_zadivadaz_haywire::step() {
  y = Approach(y, room_height() * 0.25, 2);
  if (sprite == spr_zadivadaz_haywire) {
    if (touching<obj_solid>(x + 5 * floatdir_, y)) floatdir_ = -floatdir_;
    x += 5 * floatdir_;
    return;
  }
  constexpr int opens = 11;  // drawing of the attack
  if (picture() >= opens && !shot_) drop_cog();
  if (at_last_frame()) sprite = spr_zadivadaz_haywire;
}

void obj_zadivadaz_haywire::drop_cog() {
  shot_ = true;
  make<obj_zadivadaz_cog>(x, y + 38);
}

obj_zadivadaz_cog::obj_zadivadaz_cog() {
  sprite = spr_cog;
  frame_speed = 0;
  depth = -1;
}

void obj_zadivadaz_cog::create() {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  alarms[next_copy] = 10;
}

void obj_zadivadaz_cog::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  alarms[next_copy] = 10;
}

void obj_zadivadaz_cog::step() {
  BulletCatcher::step();
  snd_.sound_while(rolls_, x, y);
  if (rolls_) {
    x += 4 * facing();
    if (outside_room()) destroy(*this);
    return;
  }
  scr_collide();
  if (!stands()) return;
  rolls_ = true;
  frame_speed = 0.35;
  if (const auto* player = first<obj_player1>(); player && player->x != x) scale_x = sign(player->x - x);
}

void obj_zadivadaz_cog::destroyed() { create_debris(x, y, spr_boss_hit_debris); }
