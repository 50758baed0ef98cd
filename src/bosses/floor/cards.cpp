// In the names here, `hp` is a health card that fills the player's bar. `hat` is one that is left over, and counts for
// the rank.

#include "bosses/floor/cards.h"

#include "bosses/floor/controller.h"
#include "frame/savesystem.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/rank.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_hppickup)
DEFINE_KIND(obj_hpeffect)
DEFINE_KIND(obj_bosskeyspawn)
DEFINE_KIND(obj_bosskeynoise)
DEFINE_KIND(obj_bosskey)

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

// ---- The key -----------------------------------------------------------------------------------

obj_bosskey::obj_bosskey() {
  sprite = spr_bosskey;
  frame_speed = 0.35;
}

void obj_bosskey::step() {
  if (state == drops_in) return drop();
  const auto* thief = first<obj_bosskeynoise>();
  const bool thief_has_come = thief && thief->x <= start_x;
  if (state == is_taken && thief_has_come) state = is_stolen;
  if (state != is_stolen) return;
  if (thief) {
    x = thief->x;
    y = thief->y - 50;
  } else {
    constexpr double out_of_sight = -100;  // the thief has left with the key
    x = y = out_of_sight;
  }
}

void obj_bosskey::drop() {
  y += vsp;
  vsp = std::min(vsp + 0.5, 20.0);
  if (y < y_to || vsp < 0) return;
  y = y_to;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 5);
  auto& dust = make<obj_explosioneffect>(x, y);
  dust.frame_speed = 0.4;
  dust.sprite = touchedground_ ? spr_groundpoundeffect : spr_highjumpcloud2;
  vsp = -8;
  if (touchedground_) state = lies;
  touchedground_ = true;
}

void obj_bosskey::touch(obj_player& player) {
  if (state != lies) return;
  state = is_taken;
  player.state = states::gottreasure;
  player.show(player.spr_gottreasure);
  player.hsp = player.vsp = player.movespeed = 0;
  sound_event_one_shot_3d("event:/sfx/misc/bosskey", player.x, player.y);
  x = player.x;
  y = player.y - 50;
  depth = -20;
  savesystem().ini_str.set(save, "bosskey", 1);
  gamesave_async_save();
  if (auto* fight = first<obj_bosscontroller>()) fight->start_victory();
  else alarms[shows_rank] = 150;  // without a fight, nobody else does
}

void obj_bosskey::alarm(int) { scr_do_rank({.toppinvisible = false, .boss = true}); }

obj_bosskeynoise::obj_bosskeynoise() {
  sprite = spr_bosskey_thief;
  frame_speed = 0.35;
  depth = -10;
}
void obj_bosskeynoise::create() {
  sound_event_one_shot_3d("event:/sfx/noise/woag", room_width() / 2.0, room_height() / 2.0);
}
void obj_bosskeynoise::step() {
  x += hsp;
  y += vsp;
  vsp = std::min(vsp + 0.4, 20.0);
  if (vsp > 0 && y > room_height() + 100) remove(*this);
}
