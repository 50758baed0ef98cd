/*
 * Steps for helper objects that follow one enemy through baddieID and go away once it is gone or
 * leaves the state they belong to. The blow of a thrown enemy destroys others through their
 * collision boxes. The spin outline also drives its pineapple, and then runs the step of its base
 * class, which follows the enemy or removes the outline.
 */
#include "attic/enemies/unused_followers.h"

#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_enemybandaid)
DEFINE_KIND(obj_chargeenemyhitbox)
DEFINE_KIND(obj_enguardehitbox)
DEFINE_KIND(obj_pineahitbox)
DEFINE_KIND(obj_pineabreakdancehitbox)

// ---- A thrown enemy, and one on guard ----------------------------------------------------------

void obj_chargeenemyhitbox::step() {
  const bool enemy_flies = baddieID && baddieID->thrown && baddieID->state == states::stun;
  if (!enemy_flies) return destroy(*this);
  follow();
  scale_x = -scale_x;  // a thrown enemy flies backwards
}

static bool dies_of_collision(const obj_baddie& enemy) {
  return enemy.killbyenemy && enemy.dies_of_hit() && !enemy.invincible && enemy.state != states::grabbed;
}

void obj_chargeenemyhitbox::touch(obj_baddiecollisionbox& box) {
  // Skips the thrown enemy's own box, or its blow could destroy the enemy that carries it.
  if (!box.baddieID || box.baddieID == baddieID) return;
  if (dies_of_collision(*box.baddieID)) destroy(*box.baddieID);
}

void obj_enguardehitbox::step() {
  if (!baddieID || baddieID->state != states::enguarde) return destroy(*this);
  follow();
  x += 48 * scale_x;
  y += 48;
}

// ---- The cool pineapple ------------------------------------------------------------------------

void obj_pineahitbox::step() {
  if (!baddieID) return remove(*this);
  follow();
  frame = baddieID->frame;
  if (lasts.hold(baddieID->state)) return;
  baddieID->hitboxcreate.reset();
  remove(*this);
}

void obj_pineabreakdancehitbox::step() {
  // The spin comes first, so if walk_on() takes the pineapple out of the states in `lasts`, the
  // base step removes the outline in this same frame.
  if (baddieID && lasts.hold(baddieID->state)) spin(*baddieID);
  obj_pineahitbox::step();
}

static void leave_red_copy(obj_baddie& pineapple) {
  auto& copy = create_red_afterimage(pineapple.x, pineapple.y, pineapple.sprite, pineapple.frame, pineapple.scale_x);
  copy.playerid = pineapple;
}

// A slow spin gains speed at the wall, so that it gets away from there.
void obj_pineabreakdancehitbox::turn_at_wall(obj_baddie& pineapple) {
  constexpr double slow = 3, after_slow_turn = 5;  // pixels a frame
  if (!pineapple.at_wall(pineapple.facing())) return;
  pineapple.scale_x = -pineapple.scale_x;
  if (breakdance_movespeed < slow) breakdance_movespeed = after_slow_turn;
}

// The pineapple rages first, and then spins, slower and slower.
void obj_pineabreakdancehitbox::spin(obj_baddie& pineapple) {
  constexpr int between_copies = 10;  // frames
  const bool still_rages = pineapple.sprite == spr_coolpinea_ragestart;
  if (still_rages) {
    pineapple.hsp = 0;
    // Until the rage animation ends, neither the speed nor the countdown changes, so `breakdance`
    // counts spinning frames only.
    if (!pineapple.at_last_frame()) return;
    pineapple.show(spr_coolpinea_rage);
    breakdance_movespeed = 10;
  }
  // From 10, the first spinning frame moves at 9.75, and 40 frames bring the speed to 0 if no wall
  // raises it.
  breakdance_movespeed = Approach(breakdance_movespeed, 0, 0.25);
  pineapple.hsp = breakdance_movespeed * pineapple.facing();
  // hsp is already set, so the new direction and speed count from the next frame: 2.75 becomes 5
  // here, and 4.75 then.
  turn_at_wall(pineapple);
  if (frames_spun % between_copies == 0) leave_red_copy(pineapple);
  ++frames_spun;
  --breakdance;
  if (breakdance <= 0) pineapple.walk_on();
}
