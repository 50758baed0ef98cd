// How an enemy takes the blows of things, and of other enemies that are thrown at it.

#include "enemies/framework/baddie.h"
#include "frame/notifications.h"
#include "global.h"

bool obj_baddiecollisionbox::open() const {
  return baddieID && baddieID->can_be_hit() && baddieID->invtime == 0 && baddieID->instantkillable;
}

void obj_baddie::add_style(int points) const {
  if (pays()) global.style += points + global.combo;
}

void obj_baddie::pay_for_blow() const {
  sound_event_one_shot_3d("event:/sfx/pep/punch", x, y);
  add_style(5);
  if (pays()) global.combotime = global.heattime = full_combotime;
}

void obj_baddie::be_blown_away(const Push& push) {
  be_struck(push.frames);
  --hp;
  scale_x = -push.direction;
  hithsp = push.across * push.direction;
  hitvsp = push.down;
}

void obj_baddie::be_killed() {
  if (destroyable) destroy(*this);
}
void obj_baddie::be_wounded(const Instance& by) {
  if (!takes_more_hits()) return be_killed();
  be_blown_away({.frames = 2, .direction = by.scale_x < 0 ? -1 : 1, .across = 10, .down = -4});
}
void obj_baddie::be_shot(const Instance& by) {
  pay_for_blow();
  be_wounded(by);
}
void obj_baddie::be_hit_by_returned_shot(const Instance& by) {
  if (dies_of_hit()) notification_push(Notice::killed_by_own_shot, {current_room(), own_kind(), *this, by.own_kind()});
  be_shot(by);
}
void obj_baddie::be_rolled_over() {
  if (!destroyable) return;
  destroy(*this);  // first, because the kill raises the combo, and with it the pay for the blow
  pay_for_blow();
  burst(*this);
}

// ---- Struck by a thrown enemy ------------------------------------------------------------------

void obj_baddiecollisionbox::touch(obj_baddiecollisionbox& other) {
  if (!baddieID || !other.baddieID || !other.baddieID->bowls_over()) return;
  obj_baddie& enemy = *baddieID;
  const bool can_be_killed = enemy.killbyenemy && enemy.instantkillable;
  const bool can_be_struck = !enemy.thrown && enemy.killbyenemybuffer <= 0 && enemy.can_be_hit();
  if (can_be_killed && can_be_struck) enemy.be_bowled_over(*other.baddieID);
}

// The struck enemy flies on in the same direction. A thrown enemy faces the way from which it comes.
void obj_baddie::be_bowled_over(obj_baddie& flying) {
  pay_for_blow();
  if (breed->armoured && hp > 0) return;
  be_blown_away({.frames = 5, .direction = -flying.facing(), .across = 15, .down = -8});
  killbyenemybuffer = flying.killbyenemybuffer = 10;
  grabbedby = 0;
  if (dies_of_hit()) destroy(*this);
}
