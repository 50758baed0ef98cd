// Pays for a hand of cards, one card after the other.

#include "level/cycle/finds/collectibles.h"
#include "presentation/hud/popups.h"

DEFINE_KIND(obj_flushcount)

static constexpr int frames_a_payment = 15;

void obj_flushcount::create() {
  persistent = true;  // goes on paying in the next room
  alarms[next_payment] = frames_a_payment;
}

void obj_flushcount::alarm(int) {
  if (const auto* player = first<obj_player1>(); player && count > 0) {
    pay_points(player->x, player->y, val, spr ? spr : some_topping());
    feed_combo(10);
    scr_sound_multiple("event:/sfx/misc/collect", player->x, player->y);
  }
  --count;
  if (count <= 0) return remove(*this);
  alarms[next_payment] = frames_a_payment;
}
