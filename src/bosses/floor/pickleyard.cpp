#include "bosses/floor/pickleyard.h"

#include "bosses/floor/vigilante.h"
#include "enemies/framework/remains.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilantespot)
DEFINE_KIND(obj_platformvigi)
DEFINE_KIND(ArenaHazard)
DEFINE_KIND(obj_vigilanteshot)
DEFINE_KIND(obj_uziprojectile)
DEFINE_KIND(obj_flamethrowerhurtbox)
DEFINE_KIND(obj_vigilantedynamite)
DEFINE_KIND(obj_vigilantebazooka)
DEFINE_KIND(obj_vigilantebazookatrail)
DEFINE_KIND(obj_vigilantecrate)
DEFINE_KIND(obj_vigilantecow)
DEFINE_KIND(obj_johnecheese)
DEFINE_KIND(obj_johnecheese_spawner)

// ---- The yard ----------------------------------------------------------------------------------

obj_vigilantespot::obj_vigilantespot() {
  sprite = spr_solid;
  visible = false;
}

obj_platformvigi::obj_platformvigi() {
  sprite = spr_platformvigi;
  mask = {};
  visible = true;
}
void obj_platformvigi::step() {
  const auto* boss = first<obj_vigilanteboss>();
  if (boss && boss->phase > 1) destroy(*this);
}

// ---- Shots -------------------------------------------------------------------------------------

void ArenaHazard::alarm(int which) {
  if (which == copies) leave_copy();
}

void ArenaHazard::leave_copy() {
  create_red_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  alarms[copies] = 10;
}

obj_vigilanteshot::obj_vigilanteshot() {
  sprite = spr_revolver_shot;
  frame_speed = 0.35;
}
void obj_vigilanteshot::create() {
  for (int i = 0; i < 2; ++i) create_debris(x, y, spr_vigilante_shotdebris);
  alarms[copies] = 10;
}

void obj_vigilanteshot::step() {
  x += spd * facing();
  constexpr int speeds_up = 7;     // last drawing of the slow bullet
  constexpr double dust_at = 401;  // y on the yard's floor
  if (frame > speeds_up && woosh) {
    woosh = false;
    spd = 8;
    make<obj_jumpdust>(x, dust_at).scale_x = facing();
  }
  if (at_last_frame()) frame = frames() - 3;
  if (touching<obj_solid>()) destroy(*this);
}

void obj_vigilanteshot::touch(obj_vigilantedynamite& stick) {
  destroy(stick);
  destroy(*this);
}

void obj_vigilanteshot::destroyed() {
  auto& burst = make<obj_parryeffect>(x, y);
  burst.sprite = spr_cheesebullet_dead;
  burst.frame_speed = 0.35;
}

obj_uziprojectile::obj_uziprojectile() {
  sprite = spr_rapid_bullet;
  frame_speed = 0.35;
}
void obj_uziprojectile::step() {
  x += hsp;
  y += vsp;
  if (touching<obj_solid>()) destroy(*this);
}
void obj_uziprojectile::destroyed() { create_debris(x, y, spr_vigilante_shotdebris); }

obj_flamethrowerhurtbox::obj_flamethrowerhurtbox() {
  sprite = spr_vigilante_flamethrower;
  visible = false;
}
void obj_flamethrowerhurtbox::create() {
  auto& light = make<obj_lightsource_attach>(x, y);
  light.objectID = this;
  light.distance = 500;
}

// ---- Explosives --------------------------------------------------------------------------------

obj_vigilantedynamite::obj_vigilantedynamite() {
  sprite = spr_dynamite;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_vigilantedynamite::aim() {
  const auto* player = first<obj_player1>();
  const double to = player ? player->x : x;
  for (double speed : {18.0, 25.0}) {  // the second one for a player who is out of reach of the first
    calculate_jump_velocity(to, y + 16, speed, grav);
    const bool reaches_player = std::abs(hsp) > 1 || vsp < -1;
    if (reaches_player) return;
  }
}

void obj_vigilantedynamite::step() {
  if (stands()) return destroy(*this);
  if (hsp != 0 && scr_solid(x + hsp, y)) {
    make<obj_bumpeffect>(x + 10, y);
    hsp = 0;
  }
  scr_collide();
}

void obj_vigilantedynamite::destroyed() {
  auto& blast = make<obj_canonexplosion>(x, y);
  blast.sprite = spr_dynamiteexplosion;
  blast.frame_speed = 0.35;
}

obj_vigilantebazooka::obj_vigilantebazooka() {
  sprite = spr_bossrocket;
  frame_speed = 0.35;
}
void obj_vigilantebazooka::step() {
  x += 10 * facing();
  y += 10;
  constexpr double bursts_at = 124;  // pixels above the room's lower edge
  if (y > room_height() - bursts_at) destroy(*this);
}

void obj_vigilantebazooka::destroyed() {
  constexpr double flames_at = 138;  // pixels above the room's lower edge
  make<obj_canonexplosion>(x, y);
  for (int way : {facing(), -facing()})
    make<obj_vigilantebazookatrail>(x + 40 * way, room_height() - flames_at).scale_x = way;
}

void obj_vigilantebazookatrail::create() {
  obj_canonexplosion::create();
  sprite = spr_floor_blast;
  sound_event_one_shot_3d("event:/sfx/vigilante/bazookatrail", x, y);
  alarms[0] = 5;
}
void obj_vigilantebazookatrail::alarm(int) {
  if (x > 0 && x < room_width()) make<obj_vigilantebazookatrail>(x + 40 * scale_x, y).scale_x = scale_x;
}

// ---- Deliveries --------------------------------------------------------------------------------

void move_out_of_wall(Instance& thing) {
  const int inwards = thing.x < room_width() / 2 ? 1 : -1;
  for (int i = 0; i < room_width() && thing.touching<obj_solid>(); ++i) thing.x += inwards;
}

obj_vigilantecrate::obj_vigilantecrate() { sprite = spr_crate; }
void obj_vigilantecrate::create() {
  move_out_of_wall(*this);
  alarms[falls] = 50;
  leave_copy();
}
void obj_vigilantecrate::alarm(int which) {
  if (which != falls) ArenaHazard::alarm(which);
}

void obj_vigilantecrate::step() {
  ++waits_;
  if (alarms[falls].running()) return;
  vsp += vsp < 10 ? 0.75 : 0.25;
  for (int i = 0; i < vsp; ++i) {  // pixel by pixel, because a crate falls through platforms
    if (touching<obj_solid>(x, y + 1)) return destroy(*this);
    ++y;
  }
}

void obj_vigilantecrate::draw() {
  if (!alarms[falls].running()) return draw_self();
  if (waits_ / 5 % 2 == 0) draw::sprite(spr_vigilantecrate_alert, 0, x, 40);
}

void obj_vigilantecrate::destroyed() {
  make<obj_canonexplosion>(x, y);
  for (int i = 0; i < 5; ++i) create_debris(x, y, spr_crate_debris);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  move_out_of_wall(make<obj_vigilantecow>(x, y - 21));
}

obj_vigilantecow::obj_vigilantecow() {
  sprite = spr_cowbounce;
  mask = spr_bouncingcow_mask;
  frame_speed = 0.35;
  vsp = -16;
}
void obj_vigilantecow::create() { sound_event_one_shot_3d("event:/sfx/vigilante/cowstomp", x, y); }

void obj_vigilantecow::step() {
  BulletCatcher::step();
  x += spd * facing();
  y += vsp;
  if (vsp > 0 && y >= start_y) {
    sound_event_one_shot_3d("event:/sfx/vigilante/cowstomp", x, y);
    shake(3, 3);
    constexpr double dust_at = 448;  // y on the yard's floor
    for (int aside : {-20, 0, 20}) make<obj_stampedecloud>(x + aside, dust_at);
    vsp = -16;
    sprite = spr_cowbounce;
    frame = 0;
    --bounce;
    if (bounce <= 0) return destroy(*this);
  }
  if (vsp < 20) vsp += grav;
  if (touching<obj_solid>(x + 4 * facing(), y)) scale_x = -scale_x;
  if (sprite == spr_cowidle) frame = 0;
  else if (at_last_frame()) sprite = spr_cowidle;
}

void obj_vigilantecow::destroyed() {
  for (int i = 0; i < 6; ++i) {
    const double dx = chance_of_looks.real(-70, 70), dy = chance_of_looks.real(-55, 55);
    create_debris(x + dx, y + dy, spr_vigilante_cowdebris, true).frame = i;
  }
  sound_event_one_shot_3d("event:/sfx/vigilante/cowdead", x, y);
}

// ---- A ghost -----------------------------------------------------------------------------------

static double way_to_player(const Instance& from) {
  const auto* player = first<obj_player1>();
  return player ? std::atan2(from.y - player->y, player->x - from.x) * 180 / std::numbers::pi : 0;
}

obj_johnecheese::obj_johnecheese() {
  sprite = spr_johnecheese;
  frame_speed = 0.35;
  alpha = 0.6;
}
void obj_johnecheese::create() {
  direction_ = way_to_player(*this);
  alarms[copies] = 1;
}

void obj_johnecheese::alarm(int) {
  if (!is_dark()) create_blur_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  alarms[copies] = 5;
}

void obj_johnecheese::step() {
  direction_ = angle_rotate(direction_, way_to_player(*this), 1.5);
  const double angle = direction_ * std::numbers::pi / 180;
  x += 3 * std::cos(angle);
  y -= 3 * std::sin(angle);
  if (const auto* player = first<obj_player1>(); player && player->x != x) scale_x = sign(player->x - x);
  snd_.sound_while(true, x, y);
}

void obj_johnecheese::touch(obj_player& player) {
  const int before = player.state;
  player.scr_hurtplayer(*this);
  if (player.state != before) destroy(*this);
}

void obj_johnecheese::touch(obj_parryhitbox& parry) {
  if (parry.collisioned) return;
  parry.parry(*this, obj_parryhitbox::faces_it);
  destroy(*this);
}

bool obj_johnecheese::stops(obj_pistolbullet& bullet) {
  for (int i = 0; i < 3; ++i) create_debris(bullet.x, bullet.y, spr_vigilante_shotdebris);
  make<obj_bangeffect>(bullet.x, bullet.y);
  make<obj_parryeffect>(bullet.x, bullet.y);
  destroy(*this);
  return false;  // the bullet flies on
}

void obj_johnecheese::destroyed() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = spr_johnecheese_dead;
  body.alpha = 0.5;
  for (auto& spawner : all<obj_johnecheese_spawner>()) spawner.alarms[obj_johnecheese_spawner::next] = 750;
}

// The ghost comes from above, on the gunslinger's side of the yard.
void obj_johnecheese_spawner::alarm(int) {
  if (const auto* boss = first<obj_vigilanteboss>())
    make<obj_johnecheese>(boss->x > room_width() / 2 ? room_width() - 200 : 200, -80);
}
