// What the bot of marksman.h does

#include "tests/bosses/marksman.h"

#include "bosses/floor/vigilante.h"
#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

using namespace prediction;

// Frames that have to be left before the next blow, so that the bot can do this
static constexpr double to_turn = 8, to_stand = 15, to_aim = 20, to_do_without_a_parry = 4;

static int way_to(const Boss& enemy) { return enemy.x > first<obj_player1>()->x ? 1 : -1; }  // 1: right

// Whether the second sign of the duel has come down so far that it can be read
static bool must_draw(Boss& enemy) {
  constexpr double is_read_from = -80;  // y of the sign's top
  const auto* duellist = enemy.as<obj_vigilanteboss>();
  return duellist && duellist->signspr == spr_duel_shoot && duellist->signy > is_read_from;
}

void Marksman::think(Fighter& fighter) {
  // The longer no shot hits, the less careful the bot is, or no fight would end.
  constexpr int at_first = 64, at_last = 15, lose_one_in = 30;  // frames
  wanted_safety_ = std::clamp(at_first - (fighter.frames - last_shot_) / lose_one_in, at_last, foresight + 1);
  look();
  auto* enemy = first<Boss>();
  if (!enemy) {
    fighter.wanted_x = goal_x_;  // the key of a beaten boss
    return;
  }
  const obj_player& player = fighter.stage.player();
  fighter.wanted_x = player.x;
  chase_prey(fighter);
  if (must_draw(*enemy)) fighter.stage.tap(Key::slap);
  if (enemy->state == states::duel || !player.in(states::normal, states::jump)) return;
  fetch_revolver(fighter);
  shoot_and_move(fighter, *enemy);
}

// Runs to an enemy that can be thrown at the boss, and lets `fighter` grab it if a dash is safe.
void Marksman::chase_prey(Fighter& fighter) {
  const Instance* prey = fighter.manners.throws_others ? fighter.prey() : nullptr;
  if (!prey) return;
  const double ahead = prey->x - fighter.stage.player().x;
  goal_x_ = prey->x;
  fighter.may_dash = safe_for({.way = ahead > 0 ? 1 : -1, .pace = dash_speed}) > std::abs(ahead) / dash_speed;
}

void Marksman::fetch_revolver(Fighter& fighter) {
  const Instance* box = global.pistol ? nullptr : fighter.sees(spr_pistolpickup);
  fetches_revolver_ = box != nullptr;
  if (!box) return;
  goal_x_ = box->x;
  constexpr double grabs_from = 90;  // pixels
  constexpr int next_try = 20;       // frames
  const bool is_near = std::abs(box->x - fighter.stage.player().x) < grabs_from;
  if (is_near && fighter.frames % next_try == 0) fighter.stage.tap(Key::slap);
}

void Marksman::shoot_and_move(Fighter& fighter, const Boss& enemy) {
  const obj_player& player = fighter.stage.player();
  const int turn = global.pistol ? take_aim(enemy) : 0;
  Plan plan = best_plan();
  constexpr int nearly_charged = 42;  // frames for which the trigger has been held
  if (player.pistolcharge > nearly_charged) plan = face_boss(plan, enemy);

  constexpr int a_minute = 60 * 60;  // frames
  const bool is_stuck = fighter.frames - last_shot_ > a_minute;  // in a corner it could parry dynamite for ever
  const bool must_parry = safe_for(plan, blows_to_parry) < to_do_without_a_parry && !is_stuck;
  if (must_parry) {
    fighter.stage.tap(Key::taunt);
    return;
  }
  if (global.pistol) hold_trigger(fighter, enemy, plan);
  if (enemy.flash) last_shot_ = fighter.frames;
  const int way = plan.way ? plan.way : turn;
  if (way) fighter.stage.hold(way > 0 ? Key::right : Key::left);
  if (plan.jumps_at == 0 && player.grounded) fighter.stage.hold(Key::jump);
}

// Stays where it is if there is time for a shot at the boss. Returns the way to turn for that, or 0.
int Marksman::take_aim(const Boss& enemy) {
  constexpr double near = 170, far = 230;  // pixels: once settled, the bot lets the boss come nearer
  const obj_player1& player = *first<obj_player1>();
  const int way = way_to(enemy);
  settled_ = std::abs(enemy.x - player.x) > (settled_ ? near : far);
  auto has_time = [this](const Plan& plan, double needs) { return safe_for(plan) >= std::min(needs, wanted_safety_); };
  if (!settled_ || !has_time({}, to_aim) || !has_time({.way = way}, to_turn)) return 0;
  goal_x_ = player.x;
  return player.xscale == way ? 0 : way;
}

// A charged shot leaves soon. Stops walking away from the boss, and turns to him, if there is time for that.
Marksman::Plan Marksman::face_boss(Plan plan, const Boss& enemy) const {
  const int way_to_boss = way_to(enemy);
  if (plan.way == -way_to_boss && safe_for({}) > to_stand) plan = {};
  const bool looks_away = !plan.way && first<obj_player1>()->xscale != way_to_boss;
  if (looks_away && safe_for({.way = way_to_boss}) > to_turn) plan.way = way_to_boss;
  return plan;
}

// Taps the key while the boss is straight ahead. Otherwise holds it, to charge the shot.
void Marksman::hold_trigger(Fighter& fighter, const Boss& enemy, const Plan& plan) {
  const obj_player& player = fighter.stage.player();
  const int way_to_boss = way_to(enemy);
  constexpr double still_hits = 50;  // pixels between the heights of the two
  const bool level = std::abs(enemy.y - player.y) < still_hits;
  constexpr int longest_tap = 12, from_tap_to_tap = 11;  // frames
  const bool is_ahead = player.xscale == way_to_boss && plan.way != -way_to_boss;
  const bool taps = is_ahead && level && player.pistolcharge <= longest_tap;
  if (!taps || fighter.frames % from_tap_to_tap == 0) fighter.stage.hold(Key::slap);
}

// ---- Plans --------------------------------------------------------------------------------------

// The plan that avoids blows the longest, and among equals the cheapest
Marksman::Plan Marksman::best_plan() const {
  constexpr int moments_to_jump[] = {-1, 32, 26, 20, 15, 10, 5, 0};  // frames from now; -1: never
  Plan best;
  double best_worth = -1e9;
  for (const int way : {0, -1, 1})
    for (const int jumps_at : moments_to_jump) {
      const Plan plan{.way = way, .jumps_at = jumps_at};
      const double worth = std::min(safe_for(plan), wanted_safety_) * 1000 - cost_of(plan);
      if (worth <= best_worth) continue;
      best = plan;
      best_worth = worth;
    }
  return best;
}

// What speaks against a plan: the pixels that it ends away from `goal_x_`, and more for corners and jumps. Only a jump
// to a health card speaks for it.
double Marksman::cost_of(const Plan& plan) const {
  constexpr double near_enough = 12;                  // pixels
  constexpr int steps = 8;                            // frames of a walk by which plans are compared
  constexpr double corner = 300, cost_in_corner = 5;  // pixels from a wall, and the cost of each
  constexpr double jump = 60, later_jump = 20;        // a later jump can still be given up
  constexpr double jump_to_card = -200;               // a gain, which outweighs the way
  const double from = first<obj_player1>()->x, walk = plan.way * walk_speed * steps;
  const double ends_at = from + (std::abs(goal_x_ - from) > near_enough ? walk : 0);
  const double to_wall = std::min(from + walk, room_width() - from - walk);
  double cost = std::abs(ends_at - goal_x_);
  if (!fetches_revolver_) cost += std::max(corner - to_wall, 0.0) * cost_in_corner;
  if (plan.jumps_at > 0) cost += later_jump;
  if (plan.jumps_at == 0) cost += card_overhead_ ? jump_to_card : jump;
  return cost;
}

double Marksman::safe_for(const Plan& plan, Counted counted) const {
  Body body(*first<obj_player1>());
  const bool for_parry = counted == blows_to_parry;
  constexpr double plenty = 80, pixels_of_frame = 400;  // so that all the air together counts less than a frame
  double air = plenty;  // pixels between the player and the nearest danger so far
  bool jumped = false;
  for (int t = 1; t <= foresight; ++t) {
    body.walk(plan.way ? Approach(body.hsp, plan.way * plan.pace, 0.5) : 0);
    const double floor = floor_under(body.x, body.y);
    const bool is_time_to_jump = plan.jumps_at >= 0 && t > plan.jumps_at;
    if (is_time_to_jump && !jumped && body.y >= floor) {
      body.vsp = -jump_speed;
      jumped = true;
    }
    body.fall(floor);
    for (const Danger& danger : dangers_) {
      const bool outlasts_parry = for_parry && danger.burns;
      if (outlasts_parry || !danger.can_hurt_after(t)) continue;
      const int margin = for_parry ? 0 : danger.margin;
      const Box there = widened(danger.after(t), margin);
      if (there.touches(body.box())) return t + air / pixels_of_frame;
      air = std::min<double>(air, air_between(there, body.box()));
    }
  }
  return foresight + air / pixels_of_frame;
}

const Manners against::gunslinger = {
    .thinks = [marksman = Marksman()](Fighter& fighter) mutable { marksman.think(fighter); },
};
