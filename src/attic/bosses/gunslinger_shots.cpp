// The gunslinger's revolver and his dynamite.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_revolvershot)

// ---- The revolver ------------------------------------------------------------------------------

void obj_vigilantebossOLD::start_revolver(int count, int jumps_after) {
  enter(shoots, spr_playerV_revolverstart);
  movespeed = 0;
  shots = {.left = count, .jumps_after = jumps_after};
  const bool jumps_first = jumps_after == 0;
  if (jumps_first && grounded) vsp = -low_jump;
}

// Fires at the end of each picture: of the one in which he draws the revolver, and of those of his shots.
void obj_vigilantebossOLD::shoot() {
  hsp = 0;
  animate();
  if (at_last_frame()) {
    if (shots.left <= 0) {
      sprite = idlespr;
      state = states::normal;
      return;
    }
    fire_next();
  }
  chain_next_attack();
}

void obj_vigilantebossOLD::fire_next() {
  const bool is_first = shots.fired == 0;
  show(grounded || is_first ? spr_playerV_revolvershoot : spr_playerV_airrevolver);
  fire();
  --shots.left;
  ++shots.fired;
  const bool jumps_now = shots.fired == shots.jumps_after;
  if (!jumps_now) return;
  show(spr_playerV_airrevolver);
  jump_off(low_jump);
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
  obj_bosshitbox::parry();
  scale_x = -scale_x;
  dmg = parried_damage;
  spd = parried_speed;
}

// ---- Jumps, and dynamite -----------------------------------------------------------------------

void obj_vigilantebossOLD::start_jump(int sticks_to_throw) {
  enter(jumps, spr_playerV_jump);
  hsp = movespeed = 0;
  sticks.left = sticks_to_throw;
  sticks.frames_until_throw = 20;
  jump_off(high_jump);
}

void obj_vigilantebossOLD::jump_off(double up) {
  vsp = -up;
  make<obj_highjumpcloud2>(x, y).scale_x = facing();
}

// In the air he throws his dynamite. Out of a run, he dives down for a kick instead.
void obj_vigilantebossOLD::jump() {
  animate();
  hsp = facing() * movespeed;
  if (sticks.left > 0) {
    --sticks.frames_until_throw;
    if (sticks.frames_until_throw <= 0) return throw_all_sticks();
  }
  if (sprite == spr_playerV_jump && at_last_frame()) sprite = spr_playerV_fall;
  const bool jumped_out_of_run = sprite == spr_playerV_bootsjump;
  if (jumped_out_of_run && vsp > 0) {
    state = dives;
    show(spr_playerV_dive);
    vsp = 10;
  } else if (stands()) {
    state = states::normal;
  }
}

// A single stick, at which he then shoots.
void obj_vigilantebossOLD::start_throw() {
  enter(throws, spr_playerV_dynamitethrow);
  sticks.shoots_at_it = true;
  throw_stick(0);
}

void obj_vigilantebossOLD::throw_all_sticks() {
  state = throws;
  show(spr_playerV_dynamitethrow);
  sticks.shoots_at_it = false;
  while (sticks.left > 0) {
    --sticks.left;
    throw_stick(sticks.left);
  }
}

// The more sticks follow behind this one, the faster and higher it flies.
void obj_vigilantebossOLD::throw_stick(int sticks_behind_it) {
  auto& stick = make<obj_dynamite>(x, y);
  stick.obj_explosion = &obj_dynamiteexplosion_boss::kind;
  stick.scale_x = facing();
  stick.movespeed = 6 + 4 * sticks_behind_it;
  stick.vsp = -6 - 2 * sticks_behind_it;
}

// The pose of a throw. The sticks fly already.
void obj_vigilantebossOLD::finish_throw() {
  animate({.usual = 0.4, .in_last_phase = 0.6});
  if (!at_last_frame()) return;
  if (sticks.shoots_at_it) return start_revolver(1);
  state = jumps;
  sprite = spr_playerV_fall;
}
