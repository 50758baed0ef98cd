// What the bot of fighter.h does. fighter_sight.cpp tells it what is there.

#include "tests/bosses/fighter.h"

#include "bosses/fight/boss.h"
#include "frame/utilities.h"
#include "global.h"

using namespace prediction;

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
  if (manners.thinks) manners.thinks(*this);
  if (keys_chosen) return;

  const obj_player& player = stage.player();
  if (player.state == states::grab) return throw_at_boss();
  const bool can_act = player.in(states::normal, states::jump, states::mach1, states::mach2, states::handstandjump);
  if (can_act && !dash_at_prey()) avoid_blows();
}

// ---- Attacks ------------------------------------------------------------------------------------

// Throws ahead at a boss on the floor, and upwards at one that floats.
void Fighter::throw_at_boss() {
  const auto* enemy = first<Boss>();
  if (!enemy) return;
  const obj_player& player = stage.player();
  const double ahead = enemy->x - player.x;
  constexpr double above_head = 60, right_below = 60;  // pixels
  const bool floats = enemy->y < player.y - above_head;
  const bool aims = floats ? std::abs(ahead) < right_below : ahead * player.xscale > 0;
  if (!aims) {
    stage.hold(ahead > 0 ? Key::right : Key::left);
    return;
  }
  if (floats) stage.hold(Key::up);
  if (frames % 3 == 0) stage.tap(Key::slap);  // a press may come too early: try again
}

// Returns false if a dash would not reach the prey unhurt. Then the bot only comes nearer.
bool Fighter::dash_at_prey() {
  const obj_player& player = stage.player();
  if (global.pistol || !may_dash) return false;
  if (player.state == states::handstandjump) return true;  // the dash goes on by itself
  if (!prey_) return false;
  const double ahead = prey_->x - player.x;
  constexpr double on_the_spot = 16, run_up = 100;  // pixels
  const int way = std::abs(ahead) < on_the_spot ? player.xscale : sign(ahead);
  if (player.grounded && meets_prey(way)) {
    stage.hold(way > 0 ? Key::right : Key::left);
    if (player.xscale == way) stage.tap(Key::slap);
    return true;
  }
  wanted_x = prey_->x - way * run_up;
  return false;
}

// Whether a dash from here reaches the prey in time and unhurt. Something that breaks throws the player back: then he
// must not be hurt on the way back, either.
bool Fighter::meets_prey(int way) const {
  const obj_player& player = stage.player();
  const Course prey = course_of(*prey_);
  constexpr int first_frame = 2, longest_dash = 26, way_back = 25;  // frames of a dash, and after it
  for (int t = first_frame; t <= std::min(longest_dash, open_for_); ++t) {
    const Box there = player.box().moved(static_cast<int>(way * dash_speed * t), 0);
    if (!there.touches(prey.after(t))) continue;
    const bool breaks = !prey_->is<Boss>() && !is_other_boss(*prey_);
    const int must_be_safe_for = breaks ? t + way_back : t;
    return safety_of({.way = way, .dash = true}).frames >= must_be_safe_for;
  }
  return false;
}

// ---- Blows to avoid -----------------------------------------------------------------------------

// Parries a blow that no plan avoids. Otherwise stays on the floor until only a jump helps.
void Fighter::avoid_blows() {
  const obj_player& player = stage.player();
  const Plan stay = best_of({{.way = -1}, {.way = 0}, {.way = 1}});
  const Plan jump = best_of({{.way = -1, .jump = true}, {.way = 0, .jump = true}, {.way = 1, .jump = true}});
  const auto is_struck_soon = [this](const Plan& plan) {
    return safety_of(plan, blows_alone).frames < manners.parries_at;
  };
  const bool jump_would_help = player.grounded && !is_struck_soon(jump);
  const bool must_parry = is_struck_soon(stay) && !jump_would_help;
  if (must_parry) stage.tap(Key::taunt);
  else press(player.grounded && is_time_to_leap(jump, stay) ? jump : stay);
}

bool Fighter::is_time_to_leap(const Plan& jump, const Plan& stay) const {
  const Safety after_jump = safety_of(jump), on_floor = safety_of(stay);
  const bool avoids_all_danger = after_jump.frames >= foresight;
  const int in_time = avoids_all_danger ? std::max(manners.leaps_at, manners.leaps_to_safety_at) : manners.leaps_at;
  return on_floor.frames < in_time && after_jump > on_floor;
}

void Fighter::press(const Plan& plan) {
  if (plan.way) stage.hold(plan.way > 0 ? Key::right : Key::left);
  if (plan.jump || (!stage.player().grounded && stage.player().vsp < 0)) stage.hold(Key::jump);
}

// ---- Plans --------------------------------------------------------------------------------------

// The plan that avoids blows the longest, and among equals the one that keeps away from them, and leads to `wanted_x`
Fighter::Plan Fighter::best_of(std::initializer_list<Plan> plans) const {
  auto worth = [this](const Plan& plan) {
    const Safety safety = safety_of(plan);
    constexpr double near_enough = 12;  // pixels
    constexpr int steps = 8;            // frames of a walk by which plans are compared
    const double from = stage.player().x;
    const bool has_arrived = std::abs(wanted_x - from) <= near_enough;
    const double ends_at = has_arrived ? from : from + plan.way * walk_speed * steps;
    const double comfort = safety.air - std::abs(ends_at - wanted_x) - std::abs(plan.way);  // pixels, and 1 for a step
    return std::pair(safety.frames, comfort);
  };
  return *std::ranges::max_element(plans, {}, worth);
}

Box Fighter::Course::after(int frames) const {
  if (!path.empty()) return path[frames];
  const int t = std::max(frames - waits, 0);
  const Box there = box.moved(pixel(speed.x * t + acceleration.x * t * t / 2),
                              pixel(speed.y * t + acceleration.y * t * t / 2));
  return there.moved(0, -std::max(there.bottom - ground - 2, 0));  // the floor stops it
}

double Fighter::Plan::speed_after(double hsp) const {
  if (dash) return way * dash_speed;
  return way ? Approach(hsp, way * walk_speed, 0.5) : 0;
}

Fighter::Safety Fighter::safety_of(const Plan& plan, Counted counted) const {
  const obj_player& player = stage.player();
  const double floor = player.grounded ? player.y : ground - floor_below;
  Body body(player);
  if (plan.jump) body.vsp = -jump_speed;
  double air = 200;  // pixels between the player and the nearest danger so far
  for (int t = 1; t <= foresight; ++t) {
    body.walk(plan.speed_after(body.hsp));
    body.fall(floor);
    for (const Danger& danger : dangers_) {
      if (t < danger.begins) continue;
      const int margin = counted == blows_alone ? danger.margin : 0;
      const Box there = widened(danger.after(t), -margin);
      if (there.touches(body.box())) return {t, air};
      air = std::min<double>(air, air_between(there, body.box()));
    }
  }
  return {foresight, air};
}
