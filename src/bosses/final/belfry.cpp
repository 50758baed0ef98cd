#include "bosses/final/belfry.h"

#include <numbers>

#include "bosses/final/finale.h"
#include "bosses/floor/controller.h"
#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_towerclock)
DEFINE_KIND(obj_towerbell)
DEFINE_KIND(obj_towerflags)

// Its hands glow: no storm hides how the fight stands.
obj_towerclock::obj_towerclock() { depth = 55; }

void obj_towerclock::step() {
  const auto* fight = first<obj_bosscontroller>();
  if (!fight) return;
  const int boss_hp = exists<obj_zadivadaz_finalecutscene>() ? 0 : std::min(fight->boss_prevhp, 8);
  boss_ += (12 - boss_hp - boss_) * 0.15;
  player_ += (12 - fight->player_hp - player_) * 0.15;
}

// Hands and pips are duller than those who fight before them.
static void draw_hand(const obj_towerclock& clock, Sprite hand, double hours, Sprite pip) {
  const double turned = hours * std::numbers::pi / 6, length = hand->origin_y + 12;
  const Point tip = {clock.x + std::sin(turned) * length, clock.y - std::cos(turned) * length};
  draw::sprite(hand, 0, clock.x, clock.y, {.angle = hours * -30});
  draw::sprite(pip, 0, tip.x, tip.y, {.tint = {176, 168, 212}});
}

void obj_towerclock::draw() {
  const auto* fight = first<obj_bosscontroller>();
  if (!fight) return;
  draw_hand(*this, spr_towerclock_player, player_, in_his_looks(spr_bossfight_playerhp));
  draw_hand(*this, spr_towerclock_boss, boss_, fight->boss_hpsprite);
}

obj_towerbell::obj_towerbell() { sprite = spr_towerbell; }

template <class Who>
static int how_many_fall() {
  int falling = 0;
  for (const auto& who : all<Who>()) falling += !who.grounded && who.vsp > 4;
  return falling;
}

void obj_towerbell::step() {
  depth = layer("Backgrounds_2").depth - 0.5;
  const int falling = how_many_fall<obj_player>() + how_many_fall<obj_baddie>();
  const bool strikes_twelve = exists<obj_zadivadaz_finalecutscene>() && std::abs(swing_) + std::abs(speed_) < 8;
  if (falling < std::exchange(falling_, falling) || strikes_twelve) speed_ += x < room_width() / 2 ? 2.5 : -2.5;
  speed_ = (speed_ - swing_ * 0.02) * 0.985;
  swing_ += speed_;
  clapper_ += (swing_ * 0.4 - clapper_) * 0.1;
}

void obj_towerbell::draw() {
  draw::sprite(spr_towerbell_clapper, 0, x, y, {.angle = clapper_});
  draw::sprite(spr_towerbell, 0, x, y, {.angle = swing_});
}

obj_towerflags::obj_towerflags() {
  sprite = spr_towerflags;
  frame_speed = 0.07;
  depth = -100;  // before whoever fights, and behind a white flash
}
