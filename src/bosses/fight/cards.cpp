#include "bosses/fight/cards.h"

#include "bosses/fight/controller.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_hppickup)
DEFINE_KIND(obj_hpeffect)

static draw::Effect players_clothes() {
  const auto* player = first<obj_player1>();
  return player ? clothes_of(*player) : draw::Effect{};
}

// ---- A health card -----------------------------------------------------------------------------

obj_hppickup::obj_hppickup() {
  sprite = spr_hp_card;
  frame_speed = 0.35;
}

// A card falls in from above. If that place is in a wall, the card starts under the ceiling, and away from the sides.
void obj_hppickup::create() {
  if (!touching<obj_solid>()) return;
  y = 16;
  create_particle(x, y, Puff::poof);
  if (touching<obj_solid>()) x = std::clamp<double>(x, 96, room_width() - 96);
}

void obj_hppickup::step() { scr_collide(); }

void obj_hppickup::touch(obj_player&) {
  scr_collect_hat(*this);
  remove(*this);
}

void obj_hppickup::draw() {
  draw::sprite(in_his_looks(sprite), frame, x, y, {.alpha = alpha, .effect = players_clothes()});
}

void scr_collect_hat(const Instance& card, bool persist) {
  auto* fight = first<obj_bosscontroller>();
  if (!fight) return;
  sound_event_one_shot_3d("event:/sfx/misc/cardcollect", card.x, card.y);
  if (fight->has_free_gap()) {
    make<obj_hpeffect>(card.x, card.y).persistent = persist;
    return;
  }
  scr_sound_multiple("event:/sfx/misc/collect", card.x, card.y);
  ++global.extrahats;
  make<obj_smallnumber>(card.x, card.y).number = "+1";
}

// ---- A card on its way -------------------------------------------------------------------------

obj_hpeffect::obj_hpeffect() {
  sprite = spr_hp_card;
  frame_speed = 0.35;
}

// Flies to the next gap in the player's bar, or to the player himself once the fight is over (`finish`).
void obj_hpeffect::step() {
  auto* fight = first<obj_bosscontroller>();
  if (!fight) return remove(*this);
  const auto* player = first<obj_player1>();
  const Point to = finish && player ? Point{player->x, player->y} : fight->next_gap();
  const double way = std::hypot(to.x - x, to.y - y);
  const double share = way > spd ? spd / way : 1;  // of the way, in this frame
  x += (to.x - x) * share;
  y += (to.y - y) * share;
  const bool has_arrived = std::abs(x - to.x) < 18 && std::abs(y - to.y) < 18;
  if (finish || !has_arrived) return;  // `touch` ends the flight to the player
  fight->gain_pip({x - view.x, y - view.y});
  remove(*this);
}

void obj_hpeffect::touch(obj_player&) {
  if (!finish) return;
  sound_event_one_shot_3d("event:/sfx/misc/cardcollect", x, y);
  ++global.hats;
  remove(*this);
}

void obj_hpeffect::draw_screen() {
  draw::sprite(in_his_looks(sprite), frame, x - view.x, y - view.y, {.effect = players_clothes()});
}
