#include "tests/bosses/fighter.h"

#include "bosses/floor/boss.h"
#include "bosses/floor/cards.h"
#include "frame/utilities.h"
#include "global.h"

namespace {
constexpr int foresight = 50;                         // frames that the bot looks ahead
constexpr double walks = 7, dashes = 10, jumps = 11;  // pixels a frame, roughly those of the player
constexpr int wall = 64, ground = 448;                // pixels: the width of an arena's walls, and the y of its floor
}  // namespace

bool Fighter::play_frame() {
  ++frames;
  const bool is_loading = !exists<obj_player1>();
  if (!is_loading) choose_keys();
  stage.run(1);
  return is_loading || current_room().name().starts_with("boss_");
}

void Fighter::choose_keys() {
  stage.release();
  look();
  keys_chosen = false;
  if (boss.thinks) boss.thinks(*this);
  if (keys_chosen) return;

  const obj_player& player = stage.player();
  if (player.state == states::grab) return throw_at_boss();
  const bool can_act = player.in(states::normal, states::jump, states::mach1, states::mach2, states::handstandjump);
  if (!can_act) return;
  const bool attacks = dash_at_prey();
  if (!attacks) avoid_blows();
}

int air_between(const Box& one, const Box& other) {
  return std::max({one.left - other.right, other.left - one.right, one.top - other.bottom, other.top - one.bottom});
}

Box player_at(double x, double y) { return {pixel(x) - 16, pixel(y) - 16, pixel(x) + 15, pixel(y) + 45}; }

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
  const Seen moves = follow(thing);
  add_harm(thing, moves);

  const bool can_be_broken = std::ranges::count(boss.breaks, picture) && !thing.at_last_frame() && thing.y > 100;
  if (can_be_broken && !prey_) hunt(thing, moves);
  const auto* other = boss.throws_others && !thing.is<Boss>() ? thing.as<obj_baddie>() : nullptr;
  if (other && other->grounded && is_best_to_throw(thing)) hunt(thing, moves);
  if (is_other_boss(thing) && std::ranges::count(boss.open, picture)) {
    hunt(thing, moves);
    trusts_ = foresight;
  }
  const auto* enemy = thing.as<Boss>();
  if (!enemy) return;
  follow_boss(*enemy);
  if (can_be_struck(*enemy)) hunt(thing, moves);
}

Fighter::Seen Fighter::follow(const Instance& thing) {
  Before& seen = before_[thing.id()];
  const Point speed{thing.x - seen.at.x, thing.y - seen.at.y};
  const Point gains{speed.x - seen.speed.x, speed.y - seen.speed.y};
  seen.at = {thing.x, thing.y};
  seen.speed = speed;
  auto steady = [](double gain) { return std::abs(gain) > 2.5 ? 0 : gain; };  // a larger change is a new movement
  return {thing.box(), speed.x, speed.y, steady(gains.x), steady(gains.y)};
}

// Returns the places of a thing in a ring, frame by frame: it flies, bounces off the floor and stops at walls.
static std::vector<Box> way_of(const Box& box, double hsp, double vsp, int waits, const Manners::Harm& harm) {
  constexpr int lowest = ground - 1;  // row of pixels above the floor
  std::vector<Box> way;
  double dx = 0, dy = 0;
  int lies = waits;
  while (way.size() <= foresight) {
    way.push_back(box.moved(pixel(dx), pixel(dy)));
    if (lies > 0) --lies;
    if (lies > 0) continue;
    if (box.bottom + dy >= lowest && vsp >= 0) {
      dy = std::min<double>(dy, lowest - box.bottom);
      const bool has_fallen = vsp > 0.5;
      vsp = -harm.hop;
      if (has_fallen && harm.rests > 0) {
        lies = harm.rests;
        continue;
      }
      hsp += sign(hsp) * harm.gains;
    }
    if (box.left + dx + hsp < wall || box.right + dx + hsp > room_width() - wall) {
      if (harm.leap) vsp = -harm.leap;
      hsp = harm.leap ? -10 * sign(hsp) : 0;
    }
    dx += hsp;
    dy += vsp;
    vsp += 0.5;
  }
  return way;
}

// Remembers the thing as a danger if its picture means one.
void Fighter::add_harm(const Instance& thing, const Seen& moves) {
  const auto harm = std::ranges::find_if(boss.harms, [&](const Manners::Harm& one) {
    return one.picture == thing.sprite && (!one.of || thing.own_kind().is(*one.of));
  });
  const bool has_just_appeared = std::abs(moves.hsp) >= 40 || std::abs(moves.vsp) >= 40;
  if (harm == boss.harms.end() || has_just_appeared) return;

  Seen danger = moves;
  const bool may_explode = harm->wider >= 30;
  // The longer no blow lands, the bolder the bot gets.
  const double fear = may_explode ? std::max(1 - (frames - bold_since_) / 12000.0, 0.0) : 1;
  const int wider = static_cast<int>(harm->wider * fear) + 4;
  danger.box.left -= wider;
  danger.box.right += wider;
  if (may_explode) danger.margin = wider;
  if (thing.scale_x < 0) danger.box.left -= static_cast<int>(harm->ahead);
  else danger.box.right += static_cast<int>(harm->ahead);

  const bool changes_speed = harm->hsp || harm->vsp;
  if (changes_speed) {
    const int starts_at = harm->from ? harm->from : thing.frames();  // frame of its picture
    danger.hsp = thing.scale_x < 0 ? -harm->hsp : harm->hsp;
    danger.vsp = harm->vsp;
    danger.gains_h = danger.gains_v = 0;
    if (!harm->any_time) danger.waits = static_cast<int>((starts_at - thing.frame) / 0.35);
    danger.harmless = harm->from > 0 && !harm->rests;
  }
  if (boss.in_a_ring) danger.way = way_of(danger.box, danger.hsp, danger.vsp, danger.waits, *harm);
  harms_.push_back(danger);
}

static constexpr int blink = 25;  // frames: a boss that flashes again within this time has blinked all along

// Notes when the boss blinks, which means that it can be struck, and when it is see-through.
void Fighter::follow_boss(const Boss& enemy) {
  Before& seen = before_[enemy.id()];
  if (enemy.flash && frames - seen.blinked > blink) seen.opened = frames;
  if (enemy.flash) seen.blinked = frames;
  if (enemy.alpha < 1) seen.faded = bold_since_ = frames;
  trusts_ = boss.trusts ? seen.opened + boss.trusts - frames : foresight;
}

bool Fighter::can_be_struck(const Boss& enemy) const {
  const Before& seen = before_.at(enemy.id());
  const Sprite picture = enemy.sprite;
  const bool attacks = boss.trusts && std::ranges::count(boss.harms, picture, &Manners::Harm::picture);
  const bool blinks = frames - seen.blinked < blink && !attacks;
  return frames - seen.faded > 8 && (blinks || std::ranges::count(boss.open, picture));
}

bool Fighter::is_other_boss(const Instance& thing) const {
  return boss.other_kind && thing.own_kind().is(*boss.other_kind);
}

// The bot prefers near enemies that face away.
bool Fighter::is_best_to_throw(const Instance& enemy) const {
  auto trouble = [this](const Instance& one) {
    const double way = stage.player().x - one.x;
    const bool faces_player = way * one.scale_x > 0;
    return std::abs(way) + (faces_player ? 250 : 0);
  };
  return !prey_ || (!prey_->is<Boss>() && trouble(enemy) < trouble(*prey_));
}

void Fighter::hunt(const Instance& thing, const Seen& moves) {
  prey_ = &thing;
  prey_moves_ = moves;
}

// With nobody to attack, the bot waits on the side away from the boss, or fetches what lies there.
void Fighter::choose_place_to_wait() {
  constexpr double on_the_left = 240, on_the_right = 720;
  for (const Kind* guards : {static_cast<const Kind*>(&Boss::kind), boss.other_kind})
    if (guards)
      for (auto& enemy : all(*guards)) wants = enemy.x < room_width() / 2 ? on_the_right : on_the_left;
  for (auto& card : all<obj_hppickup>()) wants = card.x;
  for (auto& key : all<obj_bosskey>()) wants = key.x;
}

const Instance* Fighter::sees(Sprite picture) const {
  for (auto& thing : all<Instance>())
    if (thing.visible && thing.sprite == picture) return &thing;
  return nullptr;
}

// ---- What the bot does -------------------------------------------------------------------------

// Throws ahead at a boss on the floor, and upwards at one that floats.
void Fighter::throw_at_boss() {
  const auto* enemy = first<Boss>();
  if (!enemy) return;
  const obj_player& player = stage.player();
  const double ahead = enemy->x - player.x;
  const bool floats = enemy->y < player.y - 60;
  const bool aims = floats ? std::abs(ahead) < 60 : ahead * player.xscale > 0;
  if (!aims) {
    stage.hold(ahead > 0 ? Key::right : Key::left);
    return;
  }
  if (floats) stage.hold(Key::up);
  if (frames % 3 == 0) stage.tap(Key::slap);  // a press may come too early: try again
}

// Returns false if a dash would not reach the prey unhurt. Then the bot only wants to come nearer.
bool Fighter::dash_at_prey() {
  const obj_player& player = stage.player();
  if (global.pistol || !dares) return false;
  if (player.state == states::handstandjump) return true;  // the dash goes on by itself
  if (!prey_) return false;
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

// Parries a blow that no plan avoids. Otherwise stays on the floor until only a jump helps.
void Fighter::avoid_blows() {
  const obj_player& player = stage.player();
  const Plan stay = best_of({{.way = -1}, {.way = 0}, {.way = 1}});
  const Plan jump = best_of({{.way = -1, .jump = true}, {.way = 0, .jump = true}, {.way = 1, .jump = true}});
  const double struck_in = std::max(safe_for(stay, true), player.grounded ? safe_for(jump, true) : 0);
  if (struck_in < boss.parries_at) {
    stage.tap(Key::taunt);
    return;
  }
  const bool jump_is_safe = safe_for(jump) >= foresight;
  const int in_time = jump_is_safe ? std::max(boss.leaps_at, boss.leaps_to_safety_at) : boss.leaps_at;
  const bool leaps = player.grounded && safe_for(stay) < in_time && safe_for(jump) > safe_for(stay);
  press(leaps ? jump : stay);
}

// The plan that avoids blows the longest, and among equals the one that leads nearest to `wants`
Fighter::Plan Fighter::best_of(std::initializer_list<Plan> plans) const {
  auto worth = [this](const Plan& plan) {
    const double from = stage.player().x, ends_at = from + (std::abs(wants - from) > 12 ? plan.way * walks * 8 : 0);
    return safe_for(plan) * 1000 - std::abs(ends_at - wants) - std::abs(plan.way);
  };
  return *std::ranges::max_element(plans, {}, worth);
}

Box Fighter::Seen::after(int t) const {
  if (!way.empty()) return way[t];
  t = std::max(t - waits, 0);
  const Box there = box.moved(pixel(hsp * t + gains_h * t * t / 2), pixel(vsp * t + gains_v * t * t / 2));
  return there.moved(0, -std::max(there.bottom - ground - 2, 0));  // the floor stops it
}

double Fighter::Plan::speed_after(double hsp) const {
  if (dash) return way * dashes;
  return way ? Approach(hsp, way * walks, 0.5) : 0;
}

// Frames until a danger reaches the player if he follows this plan, plus a fraction for the distance that he keeps
double Fighter::safe_for(const Plan& plan, bool when_struck) const {
  const obj_player& player = stage.player();
  const double floor = player.grounded ? player.y : ground - floor_below;
  constexpr double nearest_to_wall = wall + 16;
  double x = player.x, y = player.y, hsp = player.hsp, vsp = player.grounded ? 0 : player.vsp;
  double clear = 200;  // pixels between the player and the nearest danger so far
  if (plan.jump) vsp = -jumps;
  for (int t = 1; t <= foresight; ++t) {
    hsp = plan.speed_after(hsp);
    x = std::clamp(x + hsp, nearest_to_wall, room_width() - nearest_to_wall);
    y += vsp;
    vsp += 0.5;
    if (y >= floor) {
      y = floor;
      vsp = 0;
    }
    const Box body = player_at(x, y);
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

void Fighter::press(const Plan& plan) {
  if (plan.way) stage.hold(plan.way > 0 ? Key::right : Key::left);
  if (plan.jump || (!stage.player().grounded && stage.player().vsp < 0)) stage.hold(Key::jump);
}
