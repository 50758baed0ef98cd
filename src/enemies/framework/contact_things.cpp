// Everything but a player's body that touches an enemy: friends who fly by, blasts, bullets, what falls and
// what rolls.

#include "enemies/framework/hurtboxes.h"
#include "frame/notifications.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/blows/strikes.h"
#include "level/objects/hazards/cars.h"
#include "level/objects/hazards/junk.h"
#include "player/core/player.h"
#include "player/moveset/dynamite.h"
#include "transformations/possessable.h"
#include "transformations/rider/brickball.h"
#include "transformations/unreached.h"

namespace {

// ---- When it hits ------------------------------------------------------------------------------

bool can_be_hit(const obj_baddie& enemy) {
  return enemy.invtime == 0 && !enemy.in(states::grabbed, states::hit) && !enemy.invincible;
}
bool always(const Instance&, const obj_baddie&) { return true; }
bool open_to_harm(const Instance&, const obj_baddie& enemy) { return enemy.instantkillable; }
bool hits(const Instance&, const obj_baddie& enemy) { return can_be_hit(enemy) && enemy.instantkillable; }
bool burns(const Instance&, const obj_baddie& enemy) { return !enemy.breed->bomb_proof; }
bool blasts(const Instance&, const obj_baddie& enemy) { return !enemy.breed->blast_proof; }
template <class T>
bool flies(const Instance& thing, const obj_baddie&) { return static_cast<const T&>(thing).thrown; }
bool junk_flies(const Instance& junk, const obj_baddie& enemy) {
  return flies<obj_junk>(junk, enemy) && !static_cast<const obj_junk&>(junk).spares(enemy) && can_be_hit(enemy);
}
// Some enemies are out of reach of most things, and not of these.
bool television_flies(const Instance& television, const obj_baddie& enemy) {
  return flies<obj_breakabletv>(television, enemy) && !enemy.instantkillable;
}
bool flies_into(const Instance&, const obj_baddie& enemy) { return enemy.thrown && !enemy.instantkillable; }
bool out_of_reach(const Instance&, const obj_baddie& enemy) { return !enemy.instantkillable; }
// Also who was just bumped.
bool was_sent_back(const Instance& shot, const obj_baddie& enemy) {
  return static_cast<const obj_baddiehurtbox&>(shot).team == 1 && enemy.parryable && enemy.instantkillable &&
         !enemy.in(states::grabbed, states::hit) && !enemy.invincible;
}
bool bomb_was_sent_back(const Instance& bomb, const obj_baddie& enemy) {
  return static_cast<const obj_canongoblinbomb&>(bomb).team == 1 && hits(bomb, enemy);
}
bool falls(const Instance& thing, const obj_baddie&) { return static_cast<const Thing&>(thing).vsp > 0; }
bool rolls(const Instance& thing, const obj_baddie&) { return static_cast<const Thing&>(thing).hsp != 0; }
bool moves(const Instance& thing, const obj_baddie& enemy) {
  return rolls(thing, enemy) || static_cast<const Thing&>(thing).vsp != 0;
}

// ---- What it does ------------------------------------------------------------------------------

void reward(const obj_baddie& enemy) {
  sound_event_one_shot_3d("event:/sfx/pep/punch", enemy.x, enemy.y);
  enemy.add_style(5);
  if (!enemy.important) global.combotime = global.heattime = 60;
}

void blow(obj_baddie& enemy, int frames, int way, double hsp, double vsp) {
  enemy.be_struck(frames, 3);
  --enemy.hp;
  enemy.scale_x = -way;
  enemy.hithsp = hsp * way;
  enemy.hitvsp = vsp;
}

int way_of(const Instance& thing) { return thing.scale_x < 0 ? -1 : 1; }

using Outcome = void(Instance& thing, obj_baddie& enemy);

void kill(Instance&, obj_baddie& enemy) {
  if (enemy.destroyable) destroy(enemy);
}
void smash(Instance& thing, obj_baddie&) { destroy(thing); }
void smash_both(Instance& thing, obj_baddie& enemy) {
  destroy(thing);
  kill(thing, enemy);
}
// Who takes more hits than one is only knocked back.
void wound(Instance& thing, obj_baddie& enemy) {
  if (enemy.takes_more_hits())
    blow(enemy, 2, way_of(thing), 10, -4);
  else
    kill(thing, enemy);
}
void shoot(Instance& thing, obj_baddie& enemy) {
  reward(enemy);
  wound(thing, enemy);
}
void tell_of_rat(const obj_baddie& enemy) {
  if (!enemy.takes_more_hits() && enemy.destroyable)
    notification_push(Notice::rat_ball_killed, {current_room(), enemy.own_kind()});
}
void shoot_bullet(Instance& bullet, obj_baddie& enemy) {
  global.combotime = 60;  // also on who is important
  if (bullet.as<obj_shotgunbullet>()->vedir) tell_of_rat(enemy);
  shoot(bullet, enemy);
  if (bullet.is<obj_playernoisearrow>() && !enemy.alive()) destroy(bullet);
}
void bowl(Instance& ball, obj_baddie& enemy) {
  tell_of_rat(enemy);
  if (enemy.takes_more_hits()) enemy.invtime = 30;
  shoot(ball, enemy);
}
void return_shot(Instance& shot, obj_baddie& enemy) {
  if (!enemy.takes_more_hits() && enemy.destroyable)
    notification_push(Notice::killed_by_own_shot, {current_room(), enemy.own_kind(), enemy, shot.own_kind()});
  shoot(shot, enemy);
}
void return_bomb(Instance& bomb, obj_baddie& enemy) {
  return_shot(bomb, enemy);
  make<obj_playerexplosion>(enemy.x, enemy.y);
  remove(bomb);
}
void roll_over(Instance& thing, obj_baddie& enemy) {
  if (!enemy.destroyable) return;
  kill(thing, enemy);
  reward(enemy);
  burst(enemy);
}
void blow_up(Instance& blast, obj_baddie& enemy) {
  reward(enemy);
  blow(enemy, 2, way_of(blast), 22, -4);
  enemy.mach3destroy = true;
  enemy.invtime = 30;
}

// A friend of its own who flies by: it runs against his facing.
bool friend_flies(const Instance& box, const obj_baddie& enemy) {
  const auto& flying = static_cast<const obj_baddiecollisionbox&>(box).baddieID;
  return flying && flying->thrown && flying->state != states::hit && !flying->mach3destroy && !enemy.thrown &&
         !enemy.in(states::hit, states::grabbed) && !enemy.invincible && enemy.killbyenemy &&
         enemy.instantkillable && enemy.killbyenemybuffer <= 0;
}
void bowl_over(Instance& box, obj_baddie& enemy) {
  enemy.be_bowled_over(*static_cast<obj_baddiecollisionbox&>(box).baddieID);
}

struct Contact {
  const Kind& kind;
  bool (*strikes)(const Instance& thing, const obj_baddie& enemy);
  Outcome* outcome;
};
constexpr Contact contacts[] = {
    {obj_baddiecollisionbox::kind, friend_flies, bowl_over},
    {obj_junk::kind, junk_flies, wound},
    {obj_baddiehurtbox::kind, was_sent_back, return_shot},
    {obj_canongoblinbomb::kind, bomb_was_sent_back, return_bomb},
    {obj_shotgunbullet::kind, hits, shoot_bullet},
    {obj_brickball::kind, hits, bowl},
    {obj_playerexplosion::kind, hits, blow_up},
    {obj_bombexplosion::kind, burns, kill},
    {obj_canonexplosion::kind, blasts, kill},
    {obj_dynamiteexplosion::kind, open_to_harm, kill},
    {obj_ratmountgroundpound::kind, always, kill},
    {obj_firemouth_projectile::kind, out_of_reach, kill},
    {obj_breakabletv::kind, television_flies, smash_both},
    {obj_destructibles::kind, flies_into, smash},
    {obj_car_dead::kind, flies<obj_car_dead>, kill},
    {obj_toppinwarriorattack::kind, always, kill},
    {obj_divovu::kind, flies<obj_divovu>, kill},
    {obj_minecart::kind, rolls, roll_over},
    {obj_bigtombstone::kind, falls, roll_over},
    {obj_randomobject::kind, moves, roll_over},
};

}  // namespace

void obj_baddiecollisionbox::touch(Instance& thing) {
  const Kind& its_kind = thing.own_kind();
  for (const Contact& contact : contacts)
    if (its_kind.is(contact.kind) && baddieID && contact.strikes(thing, *baddieID))
      contact.outcome(thing, *baddieID);
}

void obj_baddie::be_bowled_over(obj_baddie& flying) {
  reward(*this);
  if (breed->armoured && hp > 0) return;
  blow(*this, 5, -flying.facing(), 15, -8);
  killbyenemybuffer = flying.killbyenemybuffer = 10;
  grabbedby = 0;
  if (destroyable && !takes_more_hits()) destroy(*this);
}
