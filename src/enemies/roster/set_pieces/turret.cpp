#include "enemies/roster/set_pieces/turret.h"

#include "enemies/framework/remains.h"
#include "enemies/roster/shots.h"
#include "frame/solids.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_turret)

// The frame shows how far the turret's plunger is drawn back.
void obj_turret::create() {
  sprite = spr_turret_gun;
  frame_speed = 0;
}

void obj_turret::step() {
  if (state == watches) state_turret_normal();
  else state_turret_charge();
  if (invtime > 0) --invtime;
  if (hp <= 0) destroy(*this);
}

void obj_turret::state_turret_normal() {
  frame = 0;
  const auto* player = first<obj_player1>();
  const bool is_ahead = player && (player->x - x) * scale_x > 0;
  if (!is_ahead) return;
  const Box his = player->box(), own = box();
  const bool is_level = his.bottom > own.top && his.top < own.bottom;
  if (!is_level || scr_solid_line(*this, *player)) return;
  state = attacks;
  alert_for = 0;
}

void obj_turret::state_turret_charge() {
  constexpr int aims_for = 30, lasts = 100;  // frames
  ++alert_for;
  if (alert_for > aims_for) fire_salvo(alert_for - aims_for - 1);
  else frame = std::min(1 + alert_for / 8, 3);  // draws the plunger back, in three steps
  if (alert_for >= lasts) state = watches;
}

void obj_turret::fire_salvo(int frames_since_start) {
  constexpr int reloads_for = 5;  // frames
  const int since_bullet = frames_since_start % reloads_for;
  frame = since_bullet / 2;
  if (since_bullet > 0) return;
  fire<obj_enemybullet>(x, y, sign(scale_x)).vsp = chance.real(-1, 1);
  scr_sound_multiple("event:/sfx/enemies/projectile", x, y);
}

void obj_turret::touch(obj_shotgunbullet& bullet) {
  destroy(bullet);
  if (invtime > 0) return;
  --hp;
  invtime = 15;
  make<obj_bangeffect>(x, y);
}

void obj_turret::destroyed() {
  for (Sprite piece : {spr_turret_debris1, spr_turret_debris2})
    for (int i = 0; i < 3; ++i) scatter_debris(x, y, piece);
  make<obj_sausageman_dead>(x, y).sprite = sprite;
}
