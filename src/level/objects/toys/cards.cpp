/*
 * Turns cards at the player's touch and pays for a hand when its last card is turned. The touch
 * starts the turning picture, and the end of that animation leaves the face standing still. A
 * complete hand hands its payment to a separate counter, which outlives the cards and pays for one
 * of them every 15 frames.
 */
#include "level/objects/toys/cards.h"

#include "frame/notifications.h"
#include "global.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_flush)
DEFINE_KIND(obj_flushcount)

static constexpr struct {
  Sprite turning, face;
  int points;
} suits[] = {  // by the `type` of a card
    {.turning = spr_flush_pizzatransition, .face = spr_flush_pizza, .points = 50},
    {.turning = spr_flush_skulltransition, .face = spr_flush_skull, .points = 100},
    {.turning = spr_flush_rattransition, .face = spr_flush_rat, .points = 150},
};

obj_flush::obj_flush() {
  sprite = spr_flush_facedown;
  frame_speed = 0;
}

std::string obj_flush::complaint() const { return type < 0 || type > 2 ? "has none of the types 0 to 2" : ""; }

int obj_flush::points() const { return suits[type].points; }

void obj_flush::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}

void obj_flush::touched_by(obj_player&) {
  // A type outside 0 to 2 would read beyond `suits`, so such a card stays face down.
  if (state != face_down || !complaint().empty()) return;
  state = face_up;
  sprite = suits[type].turning;
  frame_speed = 0.35;
  scr_event_soundeffect(global.snd_cardflip, x, y);
  // This card is already marked face up, so it does not hold up its own hand.
  for (const auto& card : all<obj_flush>())
    if (card.trigger == trigger && card.state == face_down) return;  // the hand is not complete
  pay_hand();
}

void obj_flush::animation_end() {
  sprite = suits[type].face;
  frame = frame_speed = 0;
}

// Each card of the hand pays as much as this one, which was turned last.
void obj_flush::pay_hand() const {
  // Three cards with a skull turned last give a count of 3 and a value of 100, whatever the other
  // two show.
  auto& payout = make<obj_flushcount>(x, y);
  payout.val = points();
  payout.spr = suits[type].face;
  for (auto& card : all<obj_flush>()) {
    if (card.trigger != trigger) continue;
    ++payout.count;
    create_particle(card.x, card.y, Puff::poof);
    global.baddieroom.add(card.id());
    remove(card);
  }
  if (!exists<SecretRoom>())  // hands in secrets do not count for the achievement
    notification_push(Notice::cards_turned, {current_room(), type, payout.count, payout.val});
}

static constexpr int card_pays_every = 15;  // frames

void obj_flushcount::create() {
  persistent = true;  // goes on paying in the next room
  alarms[next_payment] = card_pays_every;
}

void obj_flushcount::alarm(int) {
  if (const auto* player = first<obj_player1>(); player && count > 0) {
    pay_points(player->x, player->y, val, spr ? spr : some_topping());
    cheer_small_find(player->x, player->y);
  }
  // The count falls even without a player, whose payment is then dropped, so the counter still
  // comes to its end.
  --count;
  if (count <= 0) return remove(*this);
  alarms[next_payment] = card_pays_every;
}
