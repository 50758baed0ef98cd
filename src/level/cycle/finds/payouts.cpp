/*
 * Both payers work off a debt by alarm: each ring pays one part, then arms the next alarm or
 * removes the thing. The card payer starts its clock at creation and pays at the player's place.
 * The fairy waits for a touch, then trails the player and pays from where it floats.
 */
#include "level/cycle/finds/payouts.h"

#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_flushcount)
DEFINE_KIND(obj_ratfairy)

static constexpr int card_pays_every = 15, fairy_pays_every = 5;  // frames

// ---- A hand of cards ---------------------------------------------------------------------------

void obj_flushcount::create() {
  persistent = true;  // goes on paying in the next room
  alarms[next_payment] = card_pays_every;
}

void obj_flushcount::alarm(int) {
  if (const auto* player = first<obj_player1>(); player && count > 0) {
    pay_points(player->x, player->y, val, spr ? spr : some_topping());
    cheer_small_find(player->x, player->y);
  }
  // Falls even if no player was there to be paid, so that a persistent payer still comes to an
  // end.
  --count;
  if (count <= 0) return remove(*this);
  alarms[next_payment] = card_pays_every;
}

// ---- The fairy ---------------------------------------------------------------------------------

obj_ratfairy::obj_ratfairy() { sprite = spr_ratfairy; }

void obj_ratfairy::touched_by(obj_player&) {
  if (caught) return;
  caught = true;
  alarms[next_payment] = fairy_pays_every;
}

void obj_ratfairy::step() {
  const auto* player = first<obj_player1>();
  if (!player || !caught) return;
  constexpr double above_player = 40;
  x += (player->x - x) / 4;
  y += (player->y - above_player - y) / 4;
}

void obj_ratfairy::pay() {
  // At least 1, or the value would not fall and the payments would not end.
  const int points = std::max(minus, 1);
  value -= points;
  pay_points(x, y, points, some_topping());
  cheer_small_find(x, y);
}

void obj_ratfairy::alarm(int) {
  if (value > 0) pay();
  if (value > 0) {
    alarms[next_payment] = fairy_pays_every;
    return;
  }
  create_particle(x, y, Puff::poof);
  remove(*this);
}
