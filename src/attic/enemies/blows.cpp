/*
 * Keeps blows and contact boxes on their enemies. Each copies its enemy's place every frame, and
 * goes when that enemy is gone or, for most of them, when it leaves the state that the blow
 * belongs to. The spin of the pineapple works the other way round too: its blow drives the enemy's
 * speed, direction and sprite.
 */
#include "attic/enemies/blows.h"

#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_enemybandaid)
DEFINE_KIND(obj_chargeenemyhitbox)
DEFINE_KIND(obj_baddiecollisionboxother)
DEFINE_KIND(obj_enguardehitbox)
DEFINE_KIND(obj_pineahitbox)
DEFINE_KIND(obj_pineabreakdancehitbox)

static void follow(Instance& follower, const Instance& enemy) {
  follower.x = enemy.x;
  follower.y = enemy.y;
  follower.scale_x = enemy.scale_x;
}

void obj_enemybandaid::end_step() {
  if (!baddieid) return destroy(*this);
  follow(*this, *baddieid);
}

void obj_chargeenemyhitbox::step() {
  if (!baddieID || !baddieID->thrown || baddieID->state != states::stun) return destroy(*this);
  follow(*this, *baddieID);
  // `follow` copies the enemy's direction anew each frame, so this flip does not alternate.
  scale_x = -scale_x;  // a thrown enemy flies backwards
}

static bool dies_of_collision(const obj_baddie& enemy) {
  return enemy.killbyenemy && enemy.destroyable && !enemy.takes_more_hits() && !enemy.invincible &&
         enemy.state != states::grabbed;
}

void obj_chargeenemyhitbox::touch(obj_baddiecollisionbox& box) {
  // The thrown enemy's own box also touches this blow, and without the second check it could kill
  // its own thrower's target, the enemy it follows.
  if (!box.baddieID || box.baddieID == baddieID) return;
  if (dies_of_collision(*box.baddieID)) destroy(*box.baddieID);
}

void obj_baddiecollisionboxother::step() {
  if (!baddieID) return destroy(*this);
  follow(*this, *baddieID);
}
void obj_baddiecollisionboxother::touch(obj_player& player) {
  const bool strikes = player.instakillmove || player.is(traits::grabs);
  if (!baddieID || !baddieID->stun || !strikes) return;
  player.scr_pummel();
  kill();
}

void obj_baddiecollisionboxother::kill() {
  if (!baddieID) return;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  make<obj_bangeffect>(x, y);
  burst(*this);
  destroy(*baddieID);
  destroy(*this);
}

void obj_enguardehitbox::step() {
  if (!baddieID || baddieID->state != states::enguarde) return destroy(*this);
  follow(*this, *baddieID);
  // Added to the place that `follow` has just set, so the offset does not build up. The sign of
  // `scale_x` puts the blow in front of the enemy.
  x += 48 * scale_x;
  y += 48;
}

// ---- The cool pineapple ------------------------------------------------------------------------

void obj_pineahitbox::step() {
  if (!ID) return remove(*this);
  x = ID->x;
  y = ID->y;
  scale_x = ID->scale_x;
  frame = ID->frame;
  if (lasts.hold(ID->state)) return;
  // Cleared only when the state has ended, while the enemy still exists to be told.
  ID->hitboxcreate = false;
  remove(*this);
}

void obj_pineabreakdancehitbox::step() {
  // Comes before the base step, which then copies the place and direction that the spin has just
  // changed. If the spin ends the state here, the base step also removes the blow in the same
  // frame.
  if (ID && lasts.hold(ID->state)) spin(*ID);
  obj_pineahitbox::step();
}

static void leave_red_copy(obj_baddie& pineapple) {
  auto& copy = create_red_afterimage(pineapple.x, pineapple.y, pineapple.sprite, pineapple.frame, pineapple.scale_x);
  copy.playerid = pineapple;
}

// The spin begins with a pose of rage, gets slower and slower, and turns at walls.
void obj_pineabreakdancehitbox::spin(obj_baddie& pineapple) {
  constexpr double full_speed = 10, slowest = 3, after_slow_turn = 5;  // pixels a frame
  if (pineapple.sprite == spr_coolpinea_ragestart) {
    pineapple.hsp = 0;
    // Until the pose ends, neither the speed nor `breakdance` counts down, so the pose takes
    // nothing from the length of the spin.
    if (!pineapple.at_last_frame()) return;
    pineapple.show(spr_coolpinea_rage);
    breakdance_movespeed = full_speed;
  }
  // From 10, the speed falls to 0 in 40 frames. After 29 it is 2.75, below `slowest`, so a wall
  // met from then on sets it back to 5.
  breakdance_movespeed = Approach(breakdance_movespeed, 0, 0.25);
  pineapple.hsp = breakdance_movespeed * pineapple.facing();
  if (pineapple.at_wall(pineapple.facing())) {
    pineapple.scale_x = -pineapple.scale_x;
    if (breakdance_movespeed < slowest) breakdance_movespeed = after_slow_turn;  // else it would stop at the wall
  }
  // Copies appear on the first moving frame and on every tenth after it.
  if (trail_frames_ % 10 == 0) leave_red_copy(pineapple);
  ++trail_frames_;
  --breakdance;
  // Whoever makes the blow must set `breakdance`: at its default of 0, the spin ends on its first
  // moving frame.
  if (breakdance <= 0) pineapple.walk_on();
}
