#include "tests/bosses/fighter.h"

#include "bosses/floor/boss.h"
#include "bosses/floor/cards.h"
#include "frame/utilities.h"
#include "global.h"

namespace {
constexpr int foresight = 50;                         // frames that the bot looks ahead
constexpr double walks = 7, dashes = 10, jumps = 11;  // pixels a frame, roughly those of the player
}  // namespace

bool Fighter::fights() {
  ++frames;
  if (!exists<obj_player1>()) {  // nobody is there while the game loads
    stage.run(1);
    return true;
  }
  const obj_player& player = stage.player();
  stage.release();
  look();
  if (boss.thinks) boss.thinks(*this);
  if (std::exchange(knows, false)) {
    // `boss.thinks` has chosen the keys
  } else if (player.state == states::grab) {
    throw_at_boss();
  } else if (!player.in(states::normal, states::jump, states::mach1, states::mach2, states::handstandjump)) {
    // in the air or held by somebody: no key helps
  } else if (!goes_in()) {
    const Plan stay = best_of({{.way = -1}, {.way = 0}, {.way = 1}});
    const Plan jump = best_of({{.way = -1, .jump = true}, {.way = 0, .jump = true}, {.way = 1, .jump = true}});
    const int in_time = safe_for(jump) < foresight ? boss.leaps_at : std::max(boss.leaps_at, boss.leaps_to_safety_at);
    const bool leaps = player.grounded && safe_for(stay) < in_time && safe_for(jump) > safe_for(stay);
    const double struck_in = std::max(safe_for(stay, true), player.grounded ? safe_for(jump, true) : 0);
    if (struck_in < boss.parries_at) stage.tap(Key::taunt);
    else press(leaps ? jump : stay);
  }
  stage.run(1);
  return current_room().name().starts_with("boss_");
}

// The plan that avoids blows the longest, and among equals the one that leads nearest to `wants`
Fighter::Plan Fighter::best_of(std::initializer_list<Plan> plans) const {
  auto worth = [this](const Plan& plan) {
    const double from = stage.player().x, ends_at = from + (std::abs(wants - from) > 12 ? plan.way * walks * 8 : 0);
    return safe_for(plan) * 1000 - std::abs(ends_at - wants) - std::abs(plan.way);
  };
  return *std::ranges::max_element(plans, {}, worth);
}

static std::vector<Box> way_of(const Box& box, double hsp, double vsp, int waits, const Manners::Harm& harm);

// ---- What the bot sees -------------------------------------------------------------------------

void Fighter::look() {
  harms_.clear();
  prey_ = nullptr;
  for (auto& thing : all<Instance>())
    if (thing.visible && thing.sprite) look_at(thing);
  if (!prey_) choose_place_to_wait();
}

void Fighter::look_at(Instance& thing) {
  const Sprite picture = thing.sprite;
  const Seen moves = note(thing);
  const bool can_be_broken = std::ranges::count(boss.breaks, picture) && !thing.at_last_frame() && thing.y > 100;
  if (can_be_broken && !prey_) hunt(thing, moves);
  const auto* other = boss.throws_others && !thing.is<Boss>() ? thing.as<obj_baddie>() : nullptr;
  if (other && other->grounded) {
    auto far = [this](const Instance& one) {  // prefer enemies that face away
      const double way = stage.player().x - one.x;
      return std::abs(way) + (way * one.scale_x > 0 ? 250 : 0);
    };
    if (!prey_ || (!prey_->is<Boss>() && far(thing) < far(*prey_))) hunt(thing, moves);
  }
  if (is_other_boss(thing) && std::ranges::count(boss.open, picture)) {
    hunt(thing, moves);
    trusts_ = foresight;
  }
  const auto* enemy = thing.as<Boss>();
  if (enemy && look_at_boss(*enemy)) hunt(thing, moves);
}

bool Fighter::look_at_boss(const Boss& enemy) {
  constexpr int blink = 25;  // frames: a boss that flashes again within this time has blinked all along
  Before& seen = before_[enemy.id()];
  if (enemy.flash && frames - seen.blinked > blink) seen.opened = frames;
  if (enemy.flash) seen.blinked = frames;
  if (enemy.alpha < 1) seen.faded = bold_since_ = frames;
  trusts_ = boss.trusts ? seen.opened + boss.trusts - frames : foresight;
  const Sprite picture = enemy.sprite;
  const bool attacks = boss.trusts && std::ranges::count(boss.harms, picture, &Manners::Harm::picture);
  const bool blinks = frames - seen.blinked < blink && !attacks;
  return frames - seen.faded > 8 && (blinks || std::ranges::count(boss.open, picture));
}

void Fighter::hunt(const Instance& thing, const Seen& moves) {
  prey_ = &thing;
  prey_moves_ = moves;
}

// With nobody to attack, the bot waits on the side away from the boss, or fetches what lies there.
void Fighter::choose_place_to_wait() {
  for (const Kind* guards : {static_cast<const Kind*>(&Boss::kind), boss.other_kind})
    if (guards)
      for (auto& enemy : all(*guards)) wants = enemy.x < room_width() / 2 ? 720 : 240;
  for (auto& card : all<obj_hppickup>()) wants = card.x;
  for (auto& key : all<obj_bosskey>()) wants = key.x;
}

bool Fighter::is_other_boss(const Instance& thing) const {
  return boss.other_kind && thing.own_kind().is(*boss.other_kind);
}

Fighter::Seen Fighter::note(const Instance& thing) {
  Before& seen = before_[thing.id()];
  const Point speed{thing.x - seen.at.x, thing.y - seen.at.y};
  const Point gains{speed.x - seen.speed.x, speed.y - seen.speed.y};
  const bool known = std::abs(speed.x) < 40 && std::abs(speed.y) < 40;
  seen.at = {thing.x, thing.y};
  seen.speed = speed;
  auto steady = [](double gain) { return std::abs(gain) > 2.5 ? 0 : gain; };  // a larger change is a new movement
  Seen moves{thing.box(), speed.x, speed.y, steady(gains.x), steady(gains.y)};
  const Sprite picture = thing.sprite;
  const auto harm = std::ranges::find_if(boss.harms, [&](const Manners::Harm& one) {
    return one.picture == picture && (!one.of || thing.own_kind().is(*one.of));
  });
  if (harm == boss.harms.end() || !known) return moves;
  Seen danger = moves;
  const bool may_go_off = harm->wider >= 30;
  // The longer no blow lands, the bolder the bot gets.
  const double fear = may_go_off ? std::max(1 - (frames - bold_since_) / 12000.0, 0.0) : 1;
  const int wider = static_cast<int>(harm->wider * fear) + 4;
  danger.box.left -= wider;
  danger.box.right += wider;
  if (thing.scale_x < 0) danger.box.left -= static_cast<int>(harm->ahead);
  else danger.box.right += static_cast<int>(harm->ahead);
  if (harm->hsp || harm->vsp)
    danger = {danger.box, thing.scale_x < 0 ? -harm->hsp : harm->hsp, harm->vsp, 0, 0,
              harm->any_time ? 0 : static_cast<int>(((harm->from ? harm->from : thing.frames()) - thing.frame) / 0.35),
              harm->from > 0 && !harm->rests};
  danger.margin = may_go_off ? wider : 0;
  if (boss.in_a_ring) danger.way = way_of(danger.box, danger.hsp, danger.vsp, danger.waits, *harm);
  harms_.push_back(danger);
  return moves;
}

// ---- What the bot decides ----------------------------------------------------------------------

Box Fighter::Seen::after(int t) const {
  if (!way.empty()) return way[t];
  t = std::max(t - waits, 0);
  const Box there = box.moved(pixel(hsp * t + gains_h * t * t / 2), pixel(vsp * t + gains_v * t * t / 2));
  return there.moved(0, -std::max(there.bottom - 450, 0));  // the floor stops it
}

// Returns the places of a thing in a ring, frame by frame: it flies, bounces off the floor and stops at walls.
static std::vector<Box> way_of(const Box& box, double hsp, double vsp, int waits, const Manners::Harm& harm) {
  std::vector<Box> way;
  double dx = 0, dy = 0;
  for (int lies = waits; way.size() <= foresight;) {
    way.push_back(box.moved(pixel(dx), pixel(dy)));
    if (lies > 0 && --lies > 0) continue;
    if (box.bottom + dy >= 447 && vsp >= 0) {
      dy = std::min<double>(dy, 447 - box.bottom);
      const bool has_fallen = vsp > 0.5;
      vsp = -harm.hop;
      if (has_fallen && harm.rests > 0) {
        lies = harm.rests;
        continue;
      }
      hsp += sign(hsp) * harm.gains;
    }
    if (box.left + dx + hsp < 64 || box.right + dx + hsp > room_width() - 64) {
      if (harm.leap) vsp = -harm.leap;
      hsp = harm.leap ? -10 * sign(hsp) : 0;
    }
    dx += hsp;
    dy += vsp;
    vsp += 0.5;
  }
  return way;
}

int air_between(const Box& one, const Box& other) {
  return std::max({one.left - other.right, other.left - one.right, one.top - other.bottom, other.top - one.bottom});
}

// Frames until a danger reaches the player if he follows this plan, plus a fraction for the distance that he keeps
double Fighter::safe_for(const Plan& plan, bool when_struck) const {
  const obj_player& player = stage.player();
  double x = player.x, y = player.y, hsp = player.hsp, vsp = player.grounded ? 0 : player.vsp, clear = 200;
  const double floor = player.grounded ? player.y : 402;
  if (plan.jump) vsp = -jumps;
  for (int t = 1; t <= foresight; ++t) {
    hsp = plan.dash ? plan.way * dashes : plan.way ? Approach(hsp, plan.way * walks, 0.5) : 0;
    x = std::clamp(x + hsp, 80.0, room_width() - 80.0);
    y += vsp;
    vsp += 0.5;
    if (y >= floor) {
      y = floor;
      vsp = 0;
    }
    const Box body{pixel(x) - 16, pixel(y) - 16, pixel(x) + 15, pixel(y) + 45};  // the player's
    for (const Seen& harm : harms_) {
      if (harm.harmless && t < harm.waits) continue;
      Box there = harm.after(t);
      if (when_struck) {
        there.left += harm.margin;
        there.right -= harm.margin;
      }
      if (there.touches(body)) return t + clear / 1000;
      clear = std::min<double>(clear, air_between(there, body));
    }
  }
  return foresight + clear / 1000;
}

// Whether a dash from here reaches the prey unhurt
bool Fighter::meets_prey(int way) const {
  const obj_player& player = stage.player();
  for (int t = 2; t <= std::min(26, trusts_); ++t) {
    if (!player.box().moved(static_cast<int>(way * dashes * t), 0).touches(prey_moves_.after(t))) continue;
    const bool breaks = !prey_->is<Boss>() && !is_other_boss(*prey_);  // which throws the player back
    return safe_for({.way = way, .dash = true}) > t + (breaks ? 25 : 0);
  }
  return false;
}

const Instance* Fighter::sees(Sprite picture) const {
  for (auto& thing : all<Instance>())
    if (thing.visible && thing.sprite == picture) return &thing;
  return nullptr;
}

bool Fighter::goes_in() {
  const obj_player& player = stage.player();
  if (global.pistol || !dares) return false;
  if (!prey_ || player.state == states::handstandjump) return player.state == states::handstandjump;
  const double ahead = prey_->x - player.x;
  const int way = std::abs(ahead) < 16 ? player.xscale : sign(ahead);
  if (player.grounded && meets_prey(way)) {
    stage.hold(way > 0 ? Key::right : Key::left);
    if (player.xscale == way) stage.tap(Key::slap);
    return true;
  }
  wants = prey_->x - way * 100;
  return false;
}

// Throws ahead at a boss on the floor, and upwards at one that floats.
void Fighter::throw_at_boss() {
  const auto* enemy = first<Boss>();
  if (!enemy) return;
  const obj_player& player = stage.player();
  const double ahead = enemy->x - player.x;
  const bool floats = enemy->y < player.y - 60;
  if (floats ? std::abs(ahead) < 60 : ahead * player.xscale > 0) {
    if (floats) stage.hold(Key::up);
    if (frames % 3 == 0) stage.tap(Key::slap);  // a press may come too early: try again
  } else {
    stage.hold(ahead > 0 ? Key::right : Key::left);
  }
}

void Fighter::press(const Plan& plan) {
  if (plan.way) stage.hold(plan.way > 0 ? Key::right : Key::left);
  if (plan.jump || (!stage.player().grounded && stage.player().vsp < 0)) stage.hold(Key::jump);
}
