// The gunslinger's revolver and his dynamite.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_revolvershot)

// ---- The revolver ------------------------------------------------------------------------------

void start_revolver(obj_vigilantebossOLD& boss, int count, int jumps_after) {
  boss.enter(states::revolver, spr_playerV_revolverstart);
  boss.movespeed = 0;
  boss.shots = {.left = count, .jumps_after = jumps_after};
  const bool jumps_first = jumps_after == 0;
  if (jumps_first && boss.grounded) boss.vsp = -boss.low_jump;
}

static void fire_next(obj_vigilantebossOLD& boss) {
  const bool is_first = boss.shots.fired == 0;
  boss.show(boss.grounded || is_first ? spr_playerV_revolvershoot : spr_playerV_airrevolver);
  fire(boss);
  --boss.shots.left;
  ++boss.shots.fired;
  const bool jumps_now = boss.shots.fired == boss.shots.jumps_after;
  if (!jumps_now) return;
  boss.show(spr_playerV_airrevolver);
  boss.jump_off(boss.low_jump);
}

// Fires as soon as the gunslinger has drawn his revolver, and again whenever the picture of a shot has ended.
static void shoot(obj_vigilantebossOLD& boss) {
  boss.hsp = 0;
  boss.animate();
  if (boss.at_last_frame()) {
    if (boss.shots.left <= 0) {
      boss.sprite = boss.idlespr;
      boss.state = states::normal;
      return;
    }
    fire_next(boss);
  }
  chain_next_attack(boss);
}

void fire(obj_vigilantebossOLD& boss, double damage) {
  auto& shot = make<obj_revolvershot>(boss.x + 20 * boss.facing(), boss.y + 20);
  shot.scale_x = boss.facing();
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

void start_jump(obj_vigilantebossOLD& boss, int sticks_to_throw) {
  boss.enter(states::jump, spr_playerV_jump);
  boss.hsp = boss.movespeed = 0;
  boss.sticks.left = sticks_to_throw;
  boss.sticks.frames_until_throw = 20;
  boss.jump_off(boss.high_jump);
}

// The more sticks follow behind this one, the faster and higher it flies.
static void throw_stick(obj_vigilantebossOLD& boss, int sticks_behind_it) {
  auto& stick = make<obj_dynamite>(boss.x, boss.y);
  stick.obj_explosion = &obj_dynamiteexplosion_boss::kind;
  stick.scale_x = boss.facing();
  stick.movespeed = 6 + 4 * sticks_behind_it;
  stick.vsp = -6 - 2 * sticks_behind_it;
}

static void throw_all_sticks(obj_vigilantebossOLD& boss) {
  boss.state = states::dynamite;
  boss.show(spr_playerV_dynamitethrow);
  boss.sticks.shoots_at_it = false;
  while (boss.sticks.left > 0) {
    --boss.sticks.left;
    throw_stick(boss, boss.sticks.left);
  }
}

// In the air he throws his dynamite. Out of a run, he dives down for a kick instead.
static void jump(obj_vigilantebossOLD& boss) {
  boss.animate();
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.sticks.left > 0) {
    --boss.sticks.frames_until_throw;
    if (boss.sticks.frames_until_throw <= 0) return throw_all_sticks(boss);
  }
  if (boss.sprite == spr_playerV_jump && boss.at_last_frame()) boss.sprite = spr_playerV_fall;
  const bool jumped_out_of_run = boss.sprite == spr_playerV_bootsjump;
  if (jumped_out_of_run && boss.vsp > 0) return start_dive_from_above(boss);
  if (boss.stands()) boss.state = states::normal;
}

// Throws a single stick, at which the gunslinger shoots afterwards.
void start_throw(obj_vigilantebossOLD& boss) {
  boss.enter(states::dynamite, spr_playerV_dynamitethrow);
  boss.sticks.shoots_at_it = true;
  throw_stick(boss, 0);
}

// The pose of a throw. The sticks fly already.
static void finish_throw(obj_vigilantebossOLD& boss) {
  boss.animate({.usual = 0.4, .in_last_phase = 0.6});
  if (!boss.at_last_frame()) return;
  if (boss.sticks.shoots_at_it) return start_revolver(boss, 1);
  boss.state = states::jump;
  boss.sprite = spr_playerV_fall;
}

static const AddedRows<MoveOf<obj_vigilantebossOLD>> gunslingers_shots = {
    {states::revolver, shoot, {.attacks = true}},
    {states::jump, jump},
    {states::dynamite, finish_throw},
};
