/*
 * Moves the shots and explosives of the yard and decides what they leave behind when they end.
 * Much of the work sits in destroyed(): a stick of dynamite turns into an explosion, and a rocket
 * into an explosion and two chains of floor blasts. Whatever ends such an object therefore has to
 * go through destroy() if the blast is wanted. clear_yard() sweeps up what a fight has left lying
 * or flying.
 */
#include "bosses/floor/pickleyard.h"

#include "bosses/fight/boss_effects.h"
#include "bosses/floor/deliveries.h"
#include "bosses/floor/vigilante.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilantespot)
DEFINE_KIND(obj_platformvigi)
DEFINE_KIND(obj_vigilanteshot)
DEFINE_KIND(obj_uziprojectile)
DEFINE_KIND(obj_flamethrowerhurtbox)
DEFINE_KIND(obj_vigilantedynamite)
DEFINE_KIND(obj_vigilantebazooka)
DEFINE_KIND(obj_vigilantebazookatrail)

// ---- The yard ----------------------------------------------------------------------------------

void clear_yard() {
  destroy_all<obj_vigilantecrate>();
  // A rocket's destroyed() makes new floor blasts, so the blasts are cleared after the rockets.
  destroy_all<obj_vigilantebazooka>();
  destroy_all<obj_vigilantebazookatrail>();
  destroy_all<obj_vigilantecow>();
  destroy_all<obj_uziprojectile>();
  destroy_all<obj_vigilantedynamite>();
  destroy_all<obj_vigilanteshot>();
}

obj_vigilantespot::obj_vigilantespot() {
  sprite = spr_solid;
  visible = false;
}

obj_platformvigi::obj_platformvigi() {
  sprite = spr_platformvigi;
  mask = {};
  visible = true;  // usual platforms are invisible: the room's tiles show them
}
void obj_platformvigi::step() {
  // Without a boss in the room the platform stays.
  const auto* boss = first<obj_vigilanteboss>();
  if (boss && boss->phase > 1) destroy(*this);
}

// ---- Shots -------------------------------------------------------------------------------------

obj_vigilanteshot::obj_vigilanteshot() {
  sprite = spr_revolver_shot;
  frame_speed = 0.35;
}
void obj_vigilanteshot::create() {
  for (int i = 0; i < 2; ++i) create_debris(x, y, spr_vigilante_shotdebris);
  plan_next_copy();
}

void obj_vigilanteshot::step() {
  x += spd * facing();
  constexpr int last_of_slow = 7;  // drawing
  // woosh is cleared here, so the change from 4 to 8 pixels a frame and the puff of dust come once
  // for a bullet. A bullet whose woosh is already false keeps the spd it was given.
  if (woosh && frame > last_of_slow) {
    constexpr double dust_at = 401;  // y on the yard's floor
    woosh = false;
    spd = 8;
    make<obj_jumpdust>(x, dust_at).scale_x = facing();
  }
  repeat_last(*this, 3);
  if (touching<obj_solid>()) destroy(*this);
}

void obj_vigilanteshot::touch(obj_vigilantedynamite& stick) {
  // The stick's own destroyed() makes the explosion, so shooting dynamite sets it off in the air.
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

void obj_vigilantedynamite::throw_at_player() {
  constexpr double speed = 18, lands_below = 16;  // pixels a frame, and pixels from the gunslinger's hand
  const auto* player = first<obj_player1>();
  // The aim is worked out from x and y, so the stick must be in its place before this call. With
  // no player it is aimed at its own x.
  calculate_jump_velocity(player ? player->x : x, y + lands_below, speed, grav);
}

void obj_vigilantedynamite::step() {
  if (stands()) return destroy(*this);
  // The wall is looked for one step ahead, before scr_collide() moves the stick. As hsp is then 0,
  // the bump shows once and the stick just falls.
  if (hsp != 0 && scr_solid(x + hsp, y)) {
    make<obj_bumpeffect>(x + 10, y);
    hsp = 0;
  }
  scr_collide();
}

void obj_vigilantedynamite::destroyed() {
  make<obj_canonexplosion>(x, y).burn_like_dynamite();
}

obj_vigilantebazooka::obj_vigilantebazooka() {
  sprite = spr_bossrocket;
  frame_speed = 0.35;
}
void obj_vigilantebazooka::step() {
  constexpr double speed = 10, bursts_at = 124;  // pixels a frame, and pixels above the room's lower edge
  // The same speed across and down makes a slope of 45 degrees. In a room 540 high, a rocket from
  // y 100 bursts at y 420, the first step beyond 416, after 32 frames and 320 pixels across.
  x += speed * facing();
  y += speed;
  if (y > room_height() - bursts_at) destroy(*this);
}

void obj_vigilantebazooka::destroyed() {
  constexpr double flames_at = 138;  // pixels above the room's lower edge
  make<obj_canonexplosion>(x, y);
  // Both chains start 40 pixels from the rocket, at a fixed height that does not depend on where
  // it burst. scale_x carries the direction from blast to blast.
  for (int way : {facing(), -facing()})
    make<obj_vigilantebazookatrail>(x + 40 * way, room_height() - flames_at).scale_x = way;
}

void obj_vigilantebazookatrail::create() {
  obj_canonexplosion::create();
  // This must follow the parent's create(), so that the floor picture is the one that remains.
  sprite = spr_floor_blast;
  sound_event_one_shot_3d("event:/sfx/vigilante/bazookatrail", x, y);
  alarms[next_blast] = 5;
}
void obj_vigilantebazookatrail::alarm(int) {
  // With 40 pixels every 5 frames the fire runs at 8 pixels a frame. A blast beyond the room's
  // side makes no other, which ends the chain.
  if (x > 0 && x < room_width()) make<obj_vigilantebazookatrail>(x + 40 * scale_x, y).scale_x = scale_x;
}
