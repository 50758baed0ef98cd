// The parry: what each thing does that strikes him in the first frames of a taunt, and what he does then.

#include <numbers>

#include "bosses/final/clock.h"
#include "bosses/final/pockets.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/fakepep.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "bosses/older/round_boss.h"
#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/chargers/badrat.h"
#include "enemies/roster/chargers/chargers.h"
#include "enemies/roster/fighters/tank.h"
#include "enemies/roster/fighters/thugs.h"
#include "enemies/roster/flyers/haunts.h"
#include "enemies/roster/shots.h"
#include "frame/notifications.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/objects/blows/bombs.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_parryhitbox)

// ---- What it parries ---------------------------------------------------------------------------

namespace {

// When it counts as an attack

bool always(const Instance&) { return true; }
template <int... any>
bool in(const Instance& thing) {
  return thing.is<obj_baddie>() && ((static_cast<const obj_baddie&>(thing).state == any) || ...);
}
template <int... any>
bool not_in(const Instance& thing) { return !in<any...>(thing); }

bool punches(const Instance& thug) { return in<states::punch>(thug) && thug.frame > 8 && thug.frame < 12; }
bool is_defused(const Instance& bomb) { return static_cast<const obj_pizzagoblinbomb&>(bomb).defused; }
bool rams(const Instance& it) { return static_cast<const obj_zerodizazboss&>(it).hurts(); }
bool bounces(const Instance& it) {
  const auto& ball = static_cast<const obj_zadivadazbrickball&>(it);
  return ball.state == ball.bounces;
}

bool noise_attacks(const Instance& it) { return static_cast<const obj_noiseboss&>(it).hurts(); }
bool copy_attacks(const Instance& it) { return static_cast<const obj_fakepepboss&>(it).hurts(); }
bool clone_attacks(const Instance& it) { return static_cast<const obj_fakepepclone&>(it).hurts(); }

// What becomes of it

using Answer = void(Instance& thing, obj_parryhitbox& hitbox);

void leave(Instance&, obj_parryhitbox&) {}
void smash(Instance& thing, obj_parryhitbox&) { destroy(thing); }
void smash_first(Instance& thing, obj_parryhitbox& hitbox) {
  if (!hitbox.collisioned) destroy(thing);
}
void mark_owner(Instance& thing, obj_parryhitbox&) {
  for (auto& player : all<obj_player>()) player.parryID = static_cast<obj_forkhitbox&>(thing).ID;
}

// These fly the way they face.
void turn_round(Instance& thing, obj_parryhitbox&) {
  if (auto* flying = thing.as<Thing>()) flying->hsp = -flying->hsp;
  thing.scale_x = -thing.scale_x;
}

void turn_bomb(Instance& bomb, obj_parryhitbox& hitbox) {
  turn_round(bomb, hitbox);
  static_cast<obj_canongoblinbomb&>(bomb).team = 1;
}
// One that lies there hops off the way he faces. It hits no enemies near by.
void kick(Instance& thing, obj_parryhitbox& hitbox) {
  hitbox.lethal = false;
  auto& bomb = static_cast<obj_pizzagoblinbomb&>(thing);
  if (bomb.hsp != 0) return turn_round(bomb, hitbox);
  bomb.scale_x = hitbox.player_id->xscale;
  bomb.movespeed = 6;
  bomb.vsp = -5;
}
void turn_rocket(Instance& thing, obj_parryhitbox& hitbox) {
  obj_player& player = *hitbox.player_id;
  auto& rocket = static_cast<obj_bazooka&>(thing);
  if (!hitbox.collisioned) player.xscale = std::cos(rocket.direction * std::numbers::pi / 180) > 0 ? -1 : 1;
  rocket.direction = std::fmod(rocket.direction + 180, 360);
  if (rocket.is_piranha())
    destroy(rocket);
  else
    make<obj_bangeffect>(player.x + 20 * player.xscale, player.y);
}

// One who fights in rounds pops straight up, and the taunt goes on as it would have.
bool attacks_in_rounds(const Instance& it) {
  const auto& boss = static_cast<const par_boss&>(it);
  return boss.boss_hurtstates.contains(boss.state) && !boss.boss_unparryablestates.contains(boss.state);
}
void pop_up(Instance& thing, obj_parryhitbox& hitbox) {
  if (hitbox.collisioned) return;
  auto& boss = static_cast<par_boss&>(thing);
  obj_player& player = *hitbox.player_id;
  const auto state = player.tauntstoredstate;
  const Sprite look = player.tauntstoredsprite;
  const double movespeed = player.tauntstoredmovespeed;
  boss.boss_hurt(30, player);
  boss.hitvsp = -14;
  boss.hithsp = boss.movespeed = 0;
  player.tauntstoredstate = state;
  player.tauntstoredsprite = look;
  player.tauntstoredmovespeed = movespeed;
}

enum Turn { stays, faces_it, goes_along };  // the player, by whom he has parried

struct Contact {
  const Kind& kind;
  bool (*strikes)(const Instance& thing);
  Answer* answer;
  Turn turn;
};
constexpr Contact contacts[] = {
    // What enemies throw, beside their shots. The first row that fits counts.
    {obj_kentukykenny_projectile::kind, always, turn_round, goes_along},
    {obj_canongoblinbomb::kind, always, turn_bomb, goes_along},
    {obj_pizzagoblinbomb::kind, is_defused, kick, goes_along},
    {obj_bazooka::kind, always, turn_rocket, stays},
    {obj_canonexplosion::kind, always, leave, stays},
    {obj_noisebombboss::kind, always, smash, stays},

    // Their blows and bodies
    {obj_forkhitbox::kind, always, mark_owner, faces_it},
    {obj_hurtbox::kind, always, leave, faces_it},
    {obj_skorvexe::kind, always, leave, faces_it},
    {obj_minijohn_hitbox::kind, always, leave, faces_it},
    {obj_pepgoblin_kickhitbox::kind, always, smash, stays},
    {obj_johnecheese::kind, always, smash_first, faces_it},
    {obj_ghoul::kind, in<states::punch>, leave, faces_it},
    {obj_golfdemon::kind, not_in<states::grabbed, states::stun>, leave, faces_it},
    {obj_badrat::kind, in<states::throw_>, leave, faces_it},
    {obj_thug_red::kind, punches, leave, stays},

    // Bosses
    {obj_dizirozad::kind, in<states::shoulderbash, states::freefallland>, leave, stays},
    {obj_dizirozadbowlingball::kind, always, leave, stays},
    {obj_dizirozadartdude::kind, always, leave, stays},
    {obj_dizirozadGIANTbowlingball::kind, always, leave, stays},
    {obj_medievalprojectile::kind, always, leave, stays},
    {obj_vigilanteboss::kind, in<states::crouchslide>, leave, stays},
    {obj_vigilanteshot::kind, always, leave, stays},
    {obj_vigilantecow::kind, always, leave, stays},
    {obj_vigilantecrate::kind, always, leave, stays},
    {obj_uziprojectile::kind, always, leave, stays},
    {obj_noiseboss::kind, noise_attacks, leave, stays},
    {obj_fakepepboss::kind, copy_attacks, leave, stays},
    {obj_fakepepclone::kind, clone_attacks, leave, stays},
    {obj_fakepephead::kind, always, leave, stays},
    {obj_zerodizazboss::kind, rams, leave, stays},
    {obj_zadivadazbrickball::kind, bounces, leave, stays},
    {obj_zadivadaz_cog::kind, always, leave, stays},
    {obj_zadivadazbullet::kind, always, leave, stays},
    {obj_zadivadazminigun::kind, always, leave, stays},
    {obj_zadivadazportrait::kind, always, leave, stays},
    {par_boss::kind, attacks_in_rounds, pop_up, stays},
};

void turn(obj_player& player, Instance& thing, Turn how) {
  const auto* flying = thing.as<Thing>();
  const int way = flying && flying->hsp != 0 ? sign(flying->hsp) : sign(thing.scale_x);
  const int side = sign(thing.x - player.x);
  if (how == faces_it) player.xscale = side != 0 ? side : -way;
  if (how == goes_along) player.xscale = way;
}

}  // namespace

void obj_parryhitbox::touch(Instance& thing) {
  if (!player_id) return;
  if (auto* shot = thing.as<obj_baddiehurtbox>()) {
    const bool turned = std::exchange(shot->team, 1) != 1 && shot->turn_back(*this);
    if (turned && !collisioned) turn(*player_id, thing, goes_along);
    return parry();
  }
  for (const Contact& contact : contacts) {
    if (!thing.own_kind().is(contact.kind) || !contact.strikes(thing)) continue;
    if (!answered_.add(thing.id())) return;
    contact.answer(thing, *this);
    if (!collisioned) turn(*player_id, thing, contact.turn);
    return parry();
  }
}

void obj_parryhitbox::create() { sprite = spr_parryhitbox; }

void obj_parryhitbox::step() {
  if (!player_id || !player_id->in(states::backbreaker, states::parry) || player_id->parrytimer <= 0)
    return destroy(*this);
  scale_x = player_id->xscale;
  x = player_id->x;
  y = player_id->y;
}

// It goes on sending things back for a moment.
void obj_parryhitbox::parry() {
  if (!player_id || collisioned || player_id->state == states::hurt) return;
  collisioned = true;
  alarms[0] = 3;
  player_id->start_parry(lethal);
}

// ---- His side ----------------------------------------------------------------------------------

void obj_player::start_parry(bool lethal) {
  if (state != states::parry) sound_event_one_shot_3d("event:/sfx/pep/parry", x, y);
  state = states::parry;
  show(isvavevar ? spr_player_ratmountspit : chance.one_of({spr_parry1, spr_parry2, spr_parry3}));
  make<obj_parryeffect>(x, y).scale_x = xscale;
  flash = true;
  movespeed = 8;
  parry_lethal = lethal;
  parry_count = 8;
  parry_inst.reset();
}

void obj_player::scr_player_parry() {
  if (!sunk_to(frame, frames() - 1)) state = tauntstoredisvavevar ? states::ratmount : states::normal;
  hsp = -xscale * movespeed;
  frame_speed = 0.5;
  movespeed = std::max(movespeed - 0.5, 0.0);
  if (parry_count <= 0 || !parry_lethal) return;
  --parry_count;
  for (auto& enemy : all<obj_baddie>()) {
    const bool near = parryID == enemy || box_distance(*this, enemy) <= 84;
    if (near && enemy.parryable && not_in<states::hit, states::grabbed, states::stun>(enemy)) strike_back(enemy);
  }
}

void obj_player::strike_back(obj_baddie& enemy) {
  notification_push(Notice::enemy_parried, {enemy, enemy.own_kind(), current_room()});
  xscale = -enemy.facing();
  enemy.be_struck(5, 1);
  enemy.grabbedby = is<obj_player1>() ? 1 : 2;
  enemy.hithsp = 25 * xscale;
  enemy.hitvsp = 0;
  enemy.linethrown = true;
  enemy.stunned = 100;
  if (!enemy.elite || enemy.elitehit <= 0) enemy.mach3destroy = true;
  if (!enemy.important) global.combotime = global.heattime = 60;
  hsp = -6 * xscale;
  if (!grounded) vsp = -6;
}
