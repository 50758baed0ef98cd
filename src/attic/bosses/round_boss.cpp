#include "attic/bosses/round_boss.h"

#include "attic/bosses/rounds.h"
#include "attic/bosses/super_attack.h"
#include "enemies/framework/baddie.h"
#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/conveyors.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(par_boss)

// Of the 101 numbers from 0 to 100, `percent` lie above the limit.
bool happens(int percent) {
  if (percent == 0 || percent == 100) return percent == 100;  // no chance is needed
  return chance.whole(0, 100) > 100 - percent;
}

// ---- Places and directions ---------------------------------------------------------------------

obj_player& par_boss::target() const { return *first<obj_player1>(); }

int par_boss::way_to_target() const {
  const int side = sign(target().x - x);
  return side ? side : targetxscale;
}

int par_boss::way_to_centre() const { return x > room_width() / 2 ? -1 : 1; }

obj_player& par_boss::last_opponent() const { return lastplayerid ? *lastplayerid : target(); }

double par_boss::gap_to_target() const { return std::abs(target().x - x); }

bool par_boss::wall_within(double reach) const {
  for (double at = 1; at <= std::abs(reach); at += 8)
    if (scr_solid(x + facing() * std::copysign(at, reach), y)) return true;
  return scr_solid(x + facing() * reach, y);
}

// ---- His frame ---------------------------------------------------------------------------------

void par_boss::create() {
  mask = spr_player_mask;
  frame_speed = 0.35;
  depth = -6;  // behind the players
  attack_cooldown = attack_max();
}

void par_boss::room_start() {
  if (auto* fight = first<obj_bosscontrollerOLD>()) fight->bossID = this;
}

void par_boss::step() {
  if (!first<obj_player1>()) return;
  if (hp <= 0 && !finished && state != states::arenaround) boss_destroy(last_opponent());
  grav = 0.5;  // unless his move keeps him in the air
  run_state();
  const MoveTraits now = traits();
  attacking = now.attacks;
  colliding = !now.through_walls;
}

void par_boss::leave_copies(double drawing) {
  ++trail_frames;
  if (trail_frames % 6 == 0) create_blur_afterimage(x, y, sprite, drawing, facing());
}

void par_boss::run_state() {
  switch (state) {
    case states::arenaround: return state_boss_arenaround();
    case states::walk: return state_boss_walk();
    case states::bump: return state_boss_bump();
    case states::chainsaw: return state_boss_chainsaw();
    case states::hit: return state_boss_hit();
    case states::stun: return state_boss_stun();
    case states::playersuperattack:
      if (!in_super_attack()) state = states::stun;  // the player's super attack was broken off
      return;
    default: return;  // a scene moves him
  }
}

void par_boss::end_step() {
  if (inv_timer >= 0) --inv_timer;
  if (grounded && !in(states::hit, states::stun) && jugglecount > 0) --jugglecount;
  if (!colliding) {
    x += hsp;
    y += vsp;
    return;
  }
  if (touching<obj_solid>()) push_out();
  scr_collide();
}

// Moves a boss who is stuck in a solid out of it: up if he can, else ahead, down or back.
void par_boss::push_out() {
  constexpr int reach = 64;  // pixels
  const double ahead = facing();
  const Point ways[] = {{0, -1}, {ahead, 0}, {0, 1}, {-ahead, 0}};
  for (const Point& way : ways) {
    const int steps = try_solid(way.x, way.y, reach);
    if (steps < 0) continue;
    x += steps * way.x;
    y += steps * way.y;
    return;
  }
}

void par_boss::destroyed() {
  burst(*this);
  make<obj_bangeffect>(x, y);
  make<obj_sausageman_dead>(x, y).sprite = spr_dead;
}

// ---- Between the rounds ------------------------------------------------------------------------

void par_boss::end_round() {
  put_back_if_held(*this);
  colliding = true;
  movespeed = hsp = 0;
  state = states::arenaround;
  attack_cooldown = attack_max();
}

void par_boss::end_phase() {
  phase = std::min(phase + 1, max_phase);
  end_round();
}

void par_boss::revive() {
  finished = false;
  destroyable = true;
  hp = max_hp = std::floor(max_hp / 2);
  stunned = targetstunned = 0;
  end_phase();
  vsp = -11;
}

// The boss walks to the end of the arena where the player isn't.
void par_boss::state_boss_arenaround() {
  const bool goes_left = target().x > room_width() / 2;
  const bool there = goes_left ? x <= left_end() : x >= right_end();
  const int way = goes_left ? -1 : 1;
  hsp = there ? 0 : way * normal_spd;
  scale_x = there ? -way : way;
  sprite = there ? idlespr : walkspr;
  if (!grounded) sprite = fallspr;
  frame_speed = 0.35;
}

// ---- On his feet -------------------------------------------------------------------------------

void par_boss::walk(int way, double top_speed, double acceleration) {
  if (way == 0) movespeed = Approach(movespeed, 0, 0.1);
  else movespeed = Approach(movespeed, top_speed, movespeed < top_speed ? acceleration : 0.5);
  hsp = way * movespeed;
  frame_speed = way == 0 ? 0.35 : step_rate(movespeed);
  sprite = hsp != 0 ? walkspr : idlespr;
  if (!grounded) sprite = fallspr;
}

bool par_boss::bounce_off_wall() {
  if (!scr_solid(x + facing(), y)) return false;
  hsp = -facing() * 6;
  vsp = -4;
  state = states::bump;
  show(bumpspr);
  return true;
}

void par_boss::state_boss_bump() {
  movespeed = 0;
  sprite = bumpspr;
  frame_speed = 0.35;
  if (stands()) hsp = 0;
  if (at_last_frame()) state = states::normal;
}

// ---- Struck ------------------------------------------------------------------------------------

void par_boss::hold(int frames) {
  hitLag = frames;
  hitX = x;
  hitY = y;
}

void par_boss::tremble(int reach) {
  x = hitX + chance.whole(-reach, reach);
  y = hitY + chance.whole(-reach, reach);
}

// The blow holds him no longer: he goes on from his place, with the speed that the blow gives him.
void par_boss::fly_off() {
  x = hitX;
  y = hitY;
  hsp = hithsp;
  vsp = hitvsp;
}

// The boss has struck the player: both tremble in place. Then he goes on with his move.
void par_boss::state_boss_chainsaw() {
  hsp = vsp = frame_speed = 0;
  tremble(4);
  --hitLag;
  if (hitLag > 0) return;
  fly_off();
  frame_speed = 0.35;
  state = hitstate;
}

// The boss was struck: he trembles in place, and then flies off.
void par_boss::state_boss_hit() {
  stunned = targetstunned;
  sprite = stunfallspr;
  hsp = vsp = 0;
  --hitLag;
  if (hitLag > 0) return tremble(6);
  fly_off();
  thrown = true;
  global.combotime = global.heattime = full_combotime;
  state = states::stun;
}

// Whether the boss dies where he lands next, or at the next wall
bool par_boss::is_beaten_for_good() const { return thrown && destroyable && hp <= 0; }

bool par_boss::hits_wall_behind() const {
  const double behind = x - facing();
  return scr_solid(behind, y) && !touching<obj_destructibles>(behind, y);
}

// The boss flies backwards and bounces off the walls, until he lands.
void par_boss::state_boss_stun() {
  --stunned;
  sprite = stunfallspr;
  frame_speed = 0.35;
  if (stands()) {
    if (is_beaten_for_good()) return destroy(*this);
    hsp = 0;
  }
  if (touching<obj_railh>(x, y + 1)) hsp = -5;  // conveyors carry him along
  if (touching<obj_railh2>(x, y + 1)) hsp = 5;
  if (hits_wall_behind()) {
    particle_set_scale(Puff::impact, -facing(), 1);
    create_particle(x, y, Puff::impact);
    if (is_beaten_for_good()) return destroy(*this);
    scale_x = -scale_x;
    hsp = -facing() * movespeed;
  }
  if (!stands()) return;
  thrown = false;
  show(walkspr);
  state = states::walk;
}

// The boss gets up after a stun, and cannot be hurt meanwhile. If his pause is over, he attacks at once.
void par_boss::state_boss_walk() {
  be_safe(2);
  sprite = fallspr;
  frame_speed = 0.35;
  if (!grounded) return;
  if (attack_cooldown > 0) {
    state = states::normal;
    return;
  }
  decide_attack();
  turn_to_target();
}
