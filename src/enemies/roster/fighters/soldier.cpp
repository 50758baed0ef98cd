#include "enemies/roster/fighters/soldier.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/shots.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_soldier)
DEFINE_KIND(obj_turret)

// ---- The soldier -------------------------------------------------------------------------------

void obj_soldier::create() {
  obj_baddie::create();
  sprite = spr_soldier_bush;
}

// Aims here and not in `decide`, which comes after the check for a rage: a soldier shoots rather than stabs.
void obj_soldier::run_state() {
  if (state == states::charge) return shoot();
  obj_baddie::run_state();
  if (state == states::idle) ambush();
  if (state == states::walk) patrol();
}

bool obj_soldier::aim_at_player() {
  const auto* player = first<obj_player1>();
  if (!player || !sees(*player, breed->sight)) return false;
  face(*player);
  return true;
}

void obj_soldier::ambush() {
  if (sprite != spr_soldier_idleend) {
    const bool has_aimed = aim_at_player();
    if (has_aimed) show(spr_soldier_idleend);
  } else if (at_last_frame()) {
    walk_on();
  }
}

void obj_soldier::patrol() {
  if (attack_cooldown > 0) {
    --attack_cooldown;
    return;
  }
  const bool has_aimed = aim_at_player();
  if (!has_aimed) return;
  state = states::charge;
  show(spr_soldier_shootstart);
  bullet_count = 3;
}

void obj_soldier::shoot() {
  Alarm& reloads = alarms[own_alarm];
  hsp = Approach(hsp, 0, 0.5);
  if (sprite == spr_soldier_shootstart && !at_last_frame()) return;
  if (bullet_count > 0 && !reloads.running()) {
    --bullet_count;
    reloads = 10;
    show(spr_soldier_shoot);
    hsp -= 4 * facing();
    fire<obj_enemybullet>(x, y, facing());
    sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  } else if (bullet_count == 0 && at_last_frame()) {
    attack_cooldown = 120;
    walk_on();
  }
}

// An elite's rage: a stab with a knife.
void obj_soldier::rage() {
  hsp = 0;
  if (!hitboxcreate) strike_out(obj_forkhitbox::kind);
  if (at_last_frame()) end_rage();
}

// ---- The turret --------------------------------------------------------------------------------

// The frame shows how far the turret's plunger is drawn back.
void obj_turret::create() {
  sprite = spr_turret_gun;
  frame_speed = 0;
}

void obj_turret::step() {
  switch (state) {
    case normal: state_turret_normal(); break;
    case charge: state_turret_charge(); break;
  }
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
  state = charge;
  alert_for_ = 0;
}

void obj_turret::state_turret_charge() {
  constexpr int aims_for = 30, lasts = 100;  // frames
  ++alert_for_;
  if (alert_for_ > aims_for) {
    fire_salvo(alert_for_ - aims_for - 1);
  } else {
    frame = std::min(1 + alert_for_ / 8, 3);  // draws the plunger back, in three steps
  }
  if (alert_for_ >= lasts) state = normal;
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
  make<obj_sausageman_dead>(x, y).sprite = spr_turret_dead;
}
