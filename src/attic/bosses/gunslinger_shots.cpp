// The gunslinger's revolver and his dynamite.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_revolvershot)

// ---- The revolver ------------------------------------------------------------------------------

void obj_vigilantebossOLD::start_revolver(int count, int jumps_after) {
  targetstunned = 0;
  state = shoots;
  show(spr_playerV_revolverstart);
  movespeed = 0;
  shots = {.left = count, .jumps_after = jumps_after};
  const bool jumps_first = jumps_after == 0;
  if (jumps_first && grounded) vsp = -11;
}

static bool has_just_drawn(const par_boss& boss) { return boss.sprite == spr_playerV_revolverstart; }

void obj_vigilantebossOLD::shoot() {
  hsp = 0;
  animate();
  if (at_last_frame()) {
    if (shots.left <= 0 && !has_just_drawn(*this)) {
      sprite = idlespr;
      state = states::normal;
      return;
    }
    fire_next();
  }
  chain_next_attack();
}

void obj_vigilantebossOLD::fire_next() {
  show(grounded || has_just_drawn(*this) ? spr_playerV_revolvershoot : spr_playerV_airrevolver);
  fire();
  --shots.left;
  ++shots.fired;
  const bool jumps_now = shots.fired == shots.jumps_after;
  if (!jumps_now) return;
  show(spr_playerV_airrevolver);
  jump_off(11);
}

void obj_vigilantebossOLD::fire(double damage) {
  auto& shot = make<obj_revolvershot>(x + 20 * facing(), y + 20);
  shot.scale_x = facing();
  shot.dmg = damage;
}

void obj_revolvershot::create() {
  sprite = spr_revolver_shot;
  parryable = true;
}

void obj_revolvershot::step() {
  x += spd * facing();
  if (outside_room(50) || !exists<obj_vigilantebossOLD>()) remove(*this);
}

void obj_revolvershot::touch(obj_dynamite& stick) {
  destroy(*this);
  stick.explode();
}

// A player who is hit in the duel stays at his mark, and waits for the next cue.
void obj_revolvershot::player_hurt(double damage, obj_player& player) {
  if (collisioned) return;
  const bool duels = player.state == states::superattack;
  obj_bosshitbox::player_hurt(damage, player);
  player.xscale = player.hitxscale = -facing();
  if (!duels) return;
  player.hithsp = player.hitvsp = 0;
  if (auto* gunslinger = first<obj_vigilantebossOLD>()) gunslinger->duel.wait_for_cue();
}

void obj_revolvershot::parry() {
  if (parried) return;
  obj_bosshitbox::parry();
  scale_x = -scale_x;
  dmg = parried_damage;
  spd = parried_speed;
}

// ---- Dynamite ----------------------------------------------------------------------------------

void obj_vigilantebossOLD::start_jump(int count) {
  targetstunned = 0;
  state = jumps;
  show(spr_playerV_jump);
  hsp = movespeed = 0;
  sticks.left = count;
  sticks.frames_until_throw = 20;
  jump_off(14);
}

void obj_vigilantebossOLD::jump_off(double up) {
  vsp = -up;
  make<obj_highjumpcloud2>(x, y).scale_x = facing();
}

// In the air he throws his dynamite, or dives down for a kick.
void obj_vigilantebossOLD::jump() {
  animate();
  hsp = facing() * movespeed;
  if (sticks.left > 0) {
    --sticks.frames_until_throw;
    if (sticks.frames_until_throw <= 0) return throw_all_sticks();
  }
  if (sprite == spr_playerV_jump && at_last_frame()) sprite = spr_playerV_fall;
  const bool dives_now = sprite == spr_playerV_bootsjump && vsp > 0;
  if (dives_now) {
    state = dives;
    show(spr_playerV_dive);
    vsp = 10;
  } else if (stands()) {
    state = states::normal;
  }
}

// The first stick flies the fastest and highest.
void obj_vigilantebossOLD::throw_all_sticks() {
  state = throws;
  sticks.shoots_at_it = false;
  show(spr_playerV_dynamitethrow);
  for (; sticks.left > 0; --sticks.left) {
    const int behind_it = sticks.left - 1;
    throw_stick(6 + 4 * behind_it, 6 + 2 * behind_it);
  }
}

void obj_vigilantebossOLD::throw_stick(double speed, double up) {
  auto& stick = make<obj_dynamite>(x, y);
  stick.obj_explosion = &obj_dynamiteexplosion_boss::kind;
  stick.scale_x = facing();
  stick.movespeed = speed;
  stick.vsp = -up;
}

// The pose of a throw. The sticks fly already.
void obj_vigilantebossOLD::throw_() {
  animate({.usual = 0.4, .in_last_phase = 0.6});
  if (!at_last_frame()) return;
  if (sticks.shoots_at_it) {
    sticks.shoots_at_it = false;
    return start_revolver(1);
  }
  state = jumps;
  sprite = spr_playerV_fall;
}
