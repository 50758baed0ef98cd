#include "attic/bosses/round_boss.h"

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/rounds.h"
#include "enemies/framework/baddie.h"
#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/movers/conveyors.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(par_boss)

// ---- Places and directions ---------------------------------------------------------------------

obj_player& par_boss::target() const { return *first<obj_player1>(); }

int par_boss::way_to_target() const {
  const int side = sign(target().x - x);
  return side ? side : targetxscale;
}

int par_boss::way_to_centre() const { return x > room_width() / 2 ? -1 : 1; }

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
  if (hp <= 0 && !finished && state != states::arenaround) boss_destroy(lastplayerid ? *lastplayerid : target());
  grav = 0.5;
  run_state();
  attacking = attacks();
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
  if (inv_timer > 0) {
    --inv_timer;
  } else if (inv_timer == 0) {
    inv_timer = -1;
    invincible = false;
  }
  if (grounded && !in(states::hit, states::stun) && jugglecount > 0) --jugglecount;
  if (!colliding) {
    x += hsp;
    y += vsp;
    return;
  }
  if (touching<obj_solid>()) push_out();
  scr_collide();
}

void par_boss::push_out() {
  constexpr int reach = 64;
  const int ahead = facing();
  const Point ways[] = {{0, -1}, {ahead * 1.0, 0}, {0, 1}, {-ahead * 1.0, 0}};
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
  if (in(states::hit, states::chainsaw)) {
    x = hitX;
    y = hitY;
  }
  colliding = true;
  movespeed = hsp = 0;
  state = states::arenaround;
  attack_cooldown = attack_max();
}

// The boss walks to the end of the arena where the player isn't.
void par_boss::state_boss_arenaround() {
  const bool goes_left = target().x > room_width() / 2;
  const bool there = goes_left ? x <= room_width() / 5 : x >= room_width() * 4 / 5;
  const int way = goes_left ? -1 : 1;
  hsp = there ? 0 : way * normal_spd;
  scale_x = there ? -way : way;
  sprite = !grounded ? fallspr : there ? idlespr : walkspr;
  frame_speed = 0.35;
}

// ---- On his feet -------------------------------------------------------------------------------

double step_rate(double speed) { return speed < 3 ? 0.35 : speed < 6 ? 0.45 : 0.6; }

void par_boss::keep_distance(int move, double top, double gain) {
  if (move == 0) movespeed = Approach(movespeed, 0, 0.1);
  else movespeed = Approach(movespeed, top, movespeed < top ? gain : 0.5);
  hsp = move * movespeed;
  frame_speed = move == 0 ? 0.35 : step_rate(movespeed);
  sprite = !grounded ? fallspr : hsp != 0 ? walkspr : idlespr;
}

// ---- Struck ------------------------------------------------------------------------------------

void par_boss::hold(int frames) {
  hitLag = frames;
  hitX = x;
  hitY = y;
}

// The boss has struck the player: both tremble in place. Then he goes on with his move.
void par_boss::state_boss_chainsaw() {
  hsp = vsp = frame_speed = 0;
  x = hitX + chance.whole(-4, 4);
  y = hitY + chance.whole(-4, 4);
  if (--hitLag > 0) return;
  x = hitX;
  y = hitY;
  frame_speed = 0.35;
  state = hitstate;
  hsp = hithsp;
  vsp = hitvsp;
}

void par_boss::state_boss_hit() {
  stunned = targetstunned;
  sprite = stunfallspr;
  hsp = vsp = 0;
  if (--hitLag > 0) {
    x = hitX + chance.whole(-6, 6);
    y = hitY + chance.whole(-6, 6);
    return;
  }
  x = hitX;
  y = hitY;
  hsp = hithsp;
  vsp = hitvsp;
  thrown = true;
  global.combotime = global.heattime = 60;
  state = states::stun;
}

// Destroys a beaten boss who was thrown. False: he lives on.
bool par_boss::dies_here() {
  if (!thrown || !destroyable || hp > 0) return false;
  destroy(*this);
  return true;
}

void par_boss::state_boss_stun() {
  --stunned;
  sprite = stunfallspr;
  frame_speed = 0.35;
  if (stands()) {
    if (dies_here()) return;
    hsp = 0;
  }
  if (touching<obj_railh>(x, y + 1)) hsp = -5;
  if (touching<obj_railh2>(x, y + 1)) hsp = 5;

  const double behind = x - facing();
  if (scr_solid(behind, y) && !touching<obj_destructibles>(behind, y)) {
    particle_set_scale(Puff::impact, -facing(), 1);
    create_particle(x, y, Puff::impact);
    if (dies_here()) return;
    scale_x = -scale_x;
    hsp = -facing() * movespeed;
  }
  if (!stands()) return;
  show(walkspr);
  state = states::walk;
}

// The boss gets up after a stun, and cannot be hurt meanwhile.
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

bool par_boss::bumps(double back, double up) {
  if (!scr_solid(x + facing(), y)) return false;
  hsp = -facing() * back;
  vsp = -up;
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

// ---- Touches -----------------------------------------------------------------------------------

void par_boss::touch(Instance& other) {
  const bool open = !attacking && !invincible;
  if (auto* player = other.as<obj_player>()) touch_player(*player);
  else if (auto* lunge = other.as<obj_lungehitbox>(); lunge && open) lunge->strike(*this);
  else if (other.is<obj_shotgunbullet>()) be_shot(other);
}

// A parry throws the boss straight up. The player's taunt goes on as if he had not struck.
void par_boss::touch(obj_parryhitbox& parry) {
  if (!boss_hurtstates.contains(state) || boss_unparryablestates.contains(state)) return;
  if (parry.collisioned || !parry.player_id) return;
  obj_player& player = *parry.player_id;
  const auto stored = player.tauntstoredstate;
  const Sprite look = player.tauntstoredsprite;
  const double speed = player.tauntstoredmovespeed;
  boss_hurt(30, player);
  hitvsp = -14;
  hithsp = movespeed = 0;
  player.tauntstoredstate = stored;
  player.tauntstoredsprite = look;
  player.tauntstoredmovespeed = speed;
  parry.parry(*this);
}

void par_boss::be_shot(Instance& bullet) {
  if (!attacking && !invincible) boss_hurt_noplayer(30, bullet.scale_x < 0 ? -1 : 1);
}

void par_boss::touch_player(obj_player& player) {
  if (!attacking) {
    const auto cost = player_hurtstates.find(player.state);
    if (invincible || cost == player_hurtstates.end()) return;
    lastplayerid = player;
    be_safe(25);
    return boss_hurt(cost->second, player);
  }
  const auto cost = boss_hurtstates.find(state);
  if (cost == boss_hurtstates.end()) return;
  player_hurt(cost->second, player);
  lastplayerid = player;
}

// ---- Blows -------------------------------------------------------------------------------------

void scatter(const Instance& at, int of_each) {
  for (int i = 0; i < of_each; ++i) {
    make<obj_slapstar>(at.x, at.y);
    make<obj_baddiegibs>(at.x, at.y);
  }
  shake(3, 3);
}

// A boss who is struck twice after an attack strikes back as soon as he lands.
void par_boss::answer_back() {
  if (targetstunned > 0) {
    targetstunned = std::max(targetstunned - targetstunnedminus(), 1);
    attack_cooldown = 0;
  } else {
    targetstunned = 150;
  }
}

void par_boss::lose(double damage) {
  if (important) hp -= damage;
  if (auto* fight = first<obj_bosscontrollerOLD>(); fight && !in_super_attack()) fight->super += 30;
}

void par_boss::be_thrown(double to_side, double up, int frames) {
  if (in(states::hit, states::chainsaw)) {  // he trembles: put him back to where he was struck first
    x = hitX;
    y = hitY;
  }
  hold(frames);
  hithsp = to_side;
  hitvsp = up;
  state = states::hit;
}

void par_boss::boss_hurt(double damage, obj_player& player) {
  answer_back();
  SUPER_boss_hurt(damage, player);
  targetxscale = -player.xscale;
}

void par_boss::SUPER_boss_hurt(double damage, obj_player& player) {
  lose(damage);
  const bool parries = player.state == states::parry;
  if (player.state == states::handstandjump) {
    player.state = states::finishingblow;
    player.show(chance.one_of({player.spr_finishingblow1, player.spr_finishingblow2, player.spr_finishingblow3,
                               player.spr_finishingblow4, player.spr_finishingblow5}));
    player.frame = 6;
  }
  player.hit_stop(8);

  scale_x = -player.xscale;
  ++jugglecount;
  movespeed = parries ? 0 : 7 + 2 * jugglecount;
  be_thrown(player.xscale * movespeed, parries ? -14 : -9);
  make<obj_parryeffect>(x, y);
  scatter(player, 3);
}

void par_boss::boss_hurt_noplayer(double damage, int way) {
  answer_back();
  SUPER_boss_hurt_noplayer(damage, way);
}

void par_boss::SUPER_boss_hurt_noplayer(double damage, int way) {
  lose(damage);
  scale_x = -way;
  be_thrown(15 * way, -8);
  make<obj_parryeffect>(x, y);
  scatter(*this, 3);
}

void knock_back(obj_player& player, const Instance& from, int hitstunned, int frames) {
  if (player.in(states::hit, states::chainsaw)) {
    player.x = player.hitX;
    player.y = player.hitY;
  }
  const int side = sign(from.x - player.x), level = from.is<par_boss>() == (from.scale_x > 0) ? -1 : 1;
  player.xscale = side ? side : level;
  player.hitxscale = player.xscale;
  player.hitX = player.x;
  player.hitY = player.y;
  player.hitLag = frames;
  player.hithsp = 15;
  player.hitvsp = -8;
  player.hitstunned = hitstunned;
  player.state = states::hit;
  player.sprite = player.spr_hurt;
  make<obj_parryeffect>(from.x, from.y);
}

// The boss's attack goes on after it, unless he overrides this.
void par_boss::player_hurt(double damage, obj_player& player) {
  if (player.inv_frames || parries_now(player)) return;
  hitstate = state;
  hithsp = hsp;
  hitvsp = vsp;
  SUPER_player_hurt(damage, player);
  player.inv_frames = true;
  player.alarms[obj_player::inv_frames_end] = 15;
}

void par_boss::SUPER_player_hurt(double damage, obj_player& player) {
  if (auto* fight = first<obj_bosscontrollerOLD>()) {
    fight->player_hp -= damage;
    fight->super += 80;
  }
  hold(8);
  state = states::chainsaw;
  knock_back(player, *this, player.hitstunned > 0 ? std::max(player.hitstunned - 50, 1) : 100);
  scatter(player, 2);
}

// ---- The last blow -----------------------------------------------------------------------------

// Both are held in the middle of the room for the winning blow.
void par_boss::boss_destroy(obj_player& player) { SUPER_boss_destroy(player); }

void par_boss::SUPER_boss_destroy(obj_player& player) {
  finished = true;
  depth = player.depth;
  camera_zoom(1, 0.1);
  if (player.in(states::fistmatch, states::superattack, states::parry, states::backbreaker,
                states::playersuperattack)) {
    player.state = states::handstandjump;
    player.sprite = spr_player_attackdash;
    player.frame = 6;
  }
  player.hit_stop(180);
  player.x = player.hitX = room_width() / 2;
  player.y = player.hitY = room_height() / 2;

  scale_x = -player.xscale;
  be_thrown(15 * player.xscale, -8, 180);
  x = hitX = player.x + 16 * player.xscale;
  y = hitY = player.y - 5;
  thrown = destroyable = colliding = true;
  grounded = false;
  make<obj_parryeffect>(x, y);
  scatter(player, 3);
}

void par_boss::player_destroy(obj_player& player) { SUPER_player_destroy(player); }

void par_boss::SUPER_player_destroy(obj_player& player) {
  playerdestroyed = true;
  depth = player.depth;
  camera_zoom(1, 0.1);
  x = room_width() / 2;
  y = room_height() / 2;
  hold(180);
  hitstate = states::arenaround;
  hithsp = -facing() * 8;
  hitvsp = -4;
  state = states::chainsaw;

  player.state = states::normal;  // else `knock_back` would put him back to an earlier blow
  player.x = x + 16 * facing();
  player.y = y - 5;
  knock_back(player, *this, 10000, 180);
  player.show(spr_player_outofpizza1);
  shake(3, 3);
}
