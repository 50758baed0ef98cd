/*
 * Turns cards into pips during the fight and pips into hats after it. A collected `obj_hppickup`
 * becomes a flying `obj_hpeffect` if the controller still has a gap, or else an extra hat at once.
 * The flying card asks the controller for its goal and hands over the pip on arrival. With
 * `finish` set it heads for the player instead, and his touch ends the flight.
 */
#include "bosses/fight/health_cards.h"

#include "bosses/fight/boss_effects.h"
#include "bosses/fight/controller.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_hppickup)
DEFINE_KIND(obj_hpeffect)

// ---- A health card -----------------------------------------------------------------------------

obj_hppickup::obj_hppickup() {
  sprite = spr_hp_card;
  frame_speed = 0.35;
}

// A card falls in from above. If that place is in a wall, the card starts under the ceiling, and away from the sides.
void obj_hppickup::create() {
  constexpr double under_ceiling = 16, from_side = 96;
  if (!touching<obj_solid>()) return;
  y = under_ceiling;
  create_particle(x, y, Puff::poof);
  // Only a card that is still in a wall under the ceiling moves sideways: from x = 20 it goes to
  // 96.
  if (touching<obj_solid>()) x = std::clamp<double>(x, from_side, room_width() - from_side);
}

void obj_hppickup::draw() {
  draw::sprite(in_his_looks(sprite), frame, x, y, {.alpha = alpha, .effect = players_clothes()});
}

static void count_extra_hat(const obj_hppickup& card) {
  scr_sound_multiple("event:/sfx/misc/collect", card.x, card.y);
  ++global.extrahats;
  make<obj_smallnumber>(card.x, card.y).number = "+1";
}

void obj_hppickup::scr_collect_hat(bool persist) {
  // Without a fight there is no bar to fill, so the card vanishes without a sound or a count.
  if (const auto* fight = first<obj_bosscontroller>()) {
    sound_event_one_shot_3d("event:/sfx/misc/cardcollect", x, y);
    // Cards in flight count as filled gaps: with 4 of 6 pips and two cards on their way, a third
    // becomes an extra hat.
    if (fight->has_free_gap()) make<obj_hpeffect>(x, y).persistent = persist;
    else count_extra_hat(*this);
  }
  remove(*this);
}

// ---- A card on its way -------------------------------------------------------------------------

obj_hpeffect::obj_hpeffect() {
  sprite = spr_hp_card;
  frame_speed = 0.35;
}

void obj_hpeffect::fly_to(Point goal) {
  const double way = std::hypot(goal.x - x, goal.y - y);
  // With 50 pixels to go and a speed of 10 the share is 0.2. Nearer than one step it is 1, which
  // avoids overshooting and a division by zero at the goal.
  const double share = way > spd ? spd / way : 1;  // of the way, in this frame
  x += (goal.x - x) * share;
  y += (goal.y - y) * share;
}

void obj_hpeffect::fly_to_player() {
  if (const auto* player = first<obj_player1>()) fly_to({player->x, player->y});
}

void obj_hpeffect::step() {
  auto* fight = first<obj_bosscontroller>();
  if (!fight) return remove(*this);
  if (finish) return fly_to_player();  // `touch` ends this flight
  // Asked anew in each frame, because the gap moves with the view and with the player's pips.
  const Point gap = fight->next_gap();
  fly_to(gap);
  constexpr double close_by = 18;  // pixels
  const bool has_arrived = std::abs(x - gap.x) < close_by && std::abs(y - gap.y) < close_by;
  if (!has_arrived) return;
  // The card lives in the room, but the burst is drawn on the screen, so the view is taken off.
  fight->gain_pip({x - view.x, y - view.y});
  remove(*this);
}

void obj_hpeffect::touch(obj_player&) {
  // A card bound for the bar passes through the player without effect.
  if (!finish) return;
  sound_event_one_shot_3d("event:/sfx/misc/cardcollect", x, y);
  ++global.hats;
  remove(*this);
}

void obj_hpeffect::draw_screen() {
  draw::sprite(in_his_looks(sprite), frame, x - view.x, y - view.y, {.effect = players_clothes()});
}
