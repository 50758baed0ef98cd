// What the bot of fighter.h sees: who is dangerous, and who can be hit.

#include "bosses/fight/boss.h"
#include "bosses/fight/boss_key.h"
#include "bosses/fight/health_cards.h"
#include "frame/utilities.h"
#include "tests/bosses/fighter.h"

using namespace prediction;

void Fighter::look() {
  dangers_.clear();
  prey_ = nullptr;
  for (auto& thing : all<Instance>())
    if (thing.visible && thing.sprite) look_at(thing);
  if (!prey_) choose_place_to_wait();
}

void Fighter::look_at(Instance& thing) {
  tracks_[thing.id()].follow(thing);
  add_danger(thing);
  if (const auto* boss = thing.as<Boss>()) watch_signs(*boss);
  if (!is_prey(thing)) return;
  prey_ = &thing;
  if (is_other_boss(thing)) open_for_ = foresight;
}

// Whether the bot attacks this thing rather than what it has seen before
bool Fighter::is_prey(Instance& thing) const {
  if (const auto* boss = thing.as<Boss>()) return can_be_struck(*boss);
  if (is_other_boss(thing) && std::ranges::count(manners.open, Sprite(thing.sprite))) return true;
  const auto* enemy = thing.as<obj_baddie>();
  if (manners.throws_others && enemy && enemy->grounded && is_best_to_throw(thing)) return true;
  const bool breaks = std::ranges::count(manners.breaks, Sprite(thing.sprite)) && !thing.at_last_frame();
  const bool has_landed = thing.y > 100;  // a statue falls from above the room
  return breaks && has_landed && !prey_;
}

Fighter::Course Fighter::course_of(const Instance& thing) const {
  const Track& seen = tracks_.at(thing.id());
  return {thing.box(), seen.speed, seen.acceleration};
}

// ---- Dangers ------------------------------------------------------------------------------------

// Remembers the thing as a danger if its picture means one.
void Fighter::add_danger(const Instance& thing) {
  const auto harm = std::ranges::find_if(manners.harms, [&](const Manners::Harm& one) {
    return one.picture == thing.sprite && (!one.of || thing.own_kind().is(*one.of));
  });
  if (harm == manners.harms.end() || tracks_.at(thing.id()).has_just_appeared()) return;

  Danger danger{course_of(thing)};
  widen(danger, *harm);
  const bool starts_to_move = harm->hsp || harm->vsp;
  if (starts_to_move) expect_start(danger, thing, *harm);
  if (manners.in_a_ring)
    danger.path = Flight{danger.box, danger.speed.x, danger.speed.y, danger.waits, harm->bounce}.path();
  dangers_.push_back(danger);
}

// Adds the pixels that the bot keeps clear of a danger to its box. The longer no blow has landed, the less the bot
// fears what may explode: otherwise some fights would not end.
void Fighter::widen(Danger& danger, const Manners::Harm& harm) const {
  constexpr int always = 4;
  constexpr double fearless_after = 12000;  // frames
  const double fear = harm.explodes ? std::max(1 - (frames - last_blow_) / fearless_after, 0.0) : 1;
  const int by = static_cast<int>(harm.wider * fear) + always;
  danger.box = widened(danger.box, by);
  if (harm.explodes) danger.margin = by;
}

// The thing will move at a speed of its own, from a certain frame of its picture on. The copy of the chef, for example,
// winds up for its dash until frame 4, and hurts nobody before.
void Fighter::expect_start(Danger& danger, const Instance& thing, const Manners::Harm& harm) {
  const bool starts_in_mid_picture = harm.from > 0;
  const int starts_at = starts_in_mid_picture ? harm.from : thing.frames();
  constexpr double usual_frame_speed = 0.35;  // drawings a frame
  danger.speed = {thing.scale_x < 0 ? -harm.hsp : harm.hsp, harm.vsp};
  danger.acceleration = {};
  if (!harm.any_time) danger.waits = static_cast<int>((starts_at - thing.frame) / usual_frame_speed);
  if (starts_in_mid_picture && !harm.bounce.rests) danger.begins = danger.waits;
}

// ---- Bosses and other prey ----------------------------------------------------------------------

static constexpr int blink = 25;  // frames: a boss that flashes again within this time has blinked all along

void Fighter::watch_signs(const Boss& enemy) {
  Signs& seen = signs_[enemy.id()];
  if (enemy.flash && frames - seen.blinked > blink) seen.opened = frames;
  if (enemy.flash) seen.blinked = frames;
  const bool was_struck = enemy.alpha < 1;
  if (was_struck) {
    seen.faded = frames;
    last_blow_ = frames;  // the bot is as careful again as at first
  }
  open_for_ = foresight;
  const bool closes_again = manners.open_for > 0;
  if (closes_again) open_for_ = seen.opened + manners.open_for - frames;
}

bool Fighter::can_be_struck(const Boss& enemy) const {
  const Signs& seen = signs_.at(enemy.id());
  constexpr int see_through = 8;  // frames for which no blow hurts the boss after he was see-through
  if (frames - seen.faded <= see_through) return false;
  const Sprite picture = enemy.sprite;
  if (std::ranges::count(manners.open, picture)) return true;
  const bool attacks = manners.open_for && std::ranges::count(manners.harms, picture, &Manners::Harm::picture);
  return frames - seen.blinked < blink && !attacks;
}

bool Fighter::is_other_boss(const Instance& thing) const {
  return manners.other_kind && thing.own_kind().is(*manners.other_kind);
}

// The bot prefers near enemies. One that faces the player counts as farther away than it is.
bool Fighter::is_best_to_throw(const Instance& enemy) const {
  constexpr double added_to_way = 250;  // pixels
  auto trouble = [this](const Instance& one) {
    const double way = stage.player().x - one.x;
    const bool faces_player = way * one.scale_x > 0;
    return std::abs(way) + (faces_player ? added_to_way : 0);
  };
  return !prey_ || (!prey_->is<Boss>() && trouble(enemy) < trouble(*prey_));
}

// With nobody to attack, the bot waits on the side away from the boss, or fetches what lies there.
void Fighter::choose_place_to_wait() {
  constexpr double on_the_left = 240, on_the_right = 720;
  auto stay_away_from = [&](const Instance& enemy) {
    wanted_x = enemy.x < room_width() / 2 ? on_the_right : on_the_left;
  };
  for (auto& enemy : all<Boss>()) stay_away_from(enemy);
  if (manners.other_kind)
    for (auto& enemy : all(*manners.other_kind)) stay_away_from(enemy);
  for (auto& card : all<obj_hppickup>()) wanted_x = card.x;
  for (auto& key : all<obj_bosskey>()) wanted_x = key.x;
}

const Instance* Fighter::sees(Sprite picture) const {
  for (auto& thing : all<Instance>())
    if (thing.visible && thing.sprite == picture) return &thing;
  return nullptr;
}
