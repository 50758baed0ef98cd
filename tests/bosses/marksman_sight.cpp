// What the bot against the gunslinger sees, and how it expects that to move

#include "bosses/fight/boss.h"
#include "bosses/fight/boss_key.h"
#include "bosses/fight/health_cards.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "sprites.h"
#include "tests/bosses/marksman.h"

using namespace prediction;

const std::vector<Marksman::Harm> Marksman::harms = {
    {.picture = spr_playerV_mach1, .wider = 10},
    {.picture = spr_playerV_bootsmove, .wider = 10},
    {.picture = spr_playerV_divekickstart},
    {.picture = spr_playerV_divekick},
    {.picture = spr_vigilante_flamethrowerintro, .ahead = 172, .burns = true},
    {.picture = spr_vigilante_flamethrower, .ahead = 172, .burns = true},
    {.picture = spr_playerV_revolverhold, .wider = 100},  // the bullet leaves the barrel here
    {.picture = spr_revolver_shot},
    {.picture = spr_rapid_bullet},
    {.picture = spr_cowbounce},
    {.picture = spr_cowidle},
    {.picture = spr_johnecheese},
    {.picture = spr_crate, .wider = 24},
    {.picture = spr_dynamite, .wider = 12, .around = 32, .moves = Harm::dynamite},
    {.picture = spr_dynamiteexplosion, .until = 4},
    {.picture = spr_bossrocket, .around = 64, .burns = true, .moves = Harm::rocket},
    {.picture = spr_bombexplosion, .until = 9, .burns = true},
    {.picture = spr_floor_blast, .until = 9, .burns = true, .moves = Harm::blast},
    {.picture = spr_zadivadaz_TVprojectile, .wider = 16},
    {.picture = spr_zadivadaz_TVprojectilebounce, .wider = 16},
    {.picture = spr_minigun_bullet},
    {.picture = spr_thrown_gun},
    {.picture = spr_lonebrick_roll, .wider = 16},
    {.picture = spr_medieval_missile, .wider = 8},
    {.picture = spr_cog, .wider = 10},
};

// How far something has moved after some frames. It gains speed in the first of them, and then keeps it: a thing that
// gains 1 for 4 frames, from rest, has moved 8 pixels by then, and goes on by 4 a frame.
static double way_after(double frames, double speed, double acceleration, double gains_for) {
  return speed * frames + acceleration * gains_for * (frames - gains_for / 2);
}

Box Marksman::Danger::after(int frames) const {
  constexpr double top_speed = 9;  // pixels a frame across, for things that speed up
  const double t = std::min(frames, lands);
  // Across, a thing gains speed only up to the top speed. Down, it does so until it lands.
  const bool speeds_up = acceleration.x * speed.x > 0;
  const double until_top_speed = speeds_up ? (top_speed - std::abs(speed.x)) / std::abs(acceleration.x) : t;
  const double gains_for = std::clamp(until_top_speed, 0.0, t);
  const Box there = box.moved(pixel(way_after(t, speed.x, acceleration.x, gains_for)),
                              pixel(way_after(t, speed.y, acceleration.y, t)));
  const int past_right = std::max(there.right + margin - room_width() + wall, 0);
  const int past_left = std::max(wall - there.left + margin, 0);
  const int below_ground = std::max(there.bottom - ground - 2, 0);
  return there.moved(past_left - past_right, -below_ground);
}

void Marksman::look() {
  dangers_.clear();
  platforms_.clear();
  for (auto& platform : all<obj_platform>()) platforms_.push_back(platform.box());
  for (auto& thing : all<Instance>())
    if (thing.visible && thing.sprite) add_danger(thing);
  choose_place();
}

// Stands on the side away from the boss, or where something is to be fetched.
void Marksman::choose_place() {
  const obj_player1* player = first<obj_player1>();
  constexpr double on_the_left = 240, on_the_right = 720;
  for (auto& enemy : all<Boss>()) {
    constexpr double strolls = 3;  // pixels a frame
    const bool stays_there = std::abs(tracks_[enemy.id()].speed.x) < strolls;
    if (stays_there) resting_x_ = enemy.x < room_width() / 2 ? on_the_right : on_the_left;
  }
  goal_x_ = resting_x_;
  card_overhead_ = false;
  for (auto& card : all<obj_hppickup>()) {
    constexpr double above_head = 60, beside = 40;  // pixels
    goal_x_ = card.x;
    card_overhead_ = player->y - card.y > above_head && std::abs(card.x - player->x) < beside;
  }
  for (auto& key : all<obj_bosskey>()) goal_x_ = key.x;
}

// ---- Dangers -----------------------------------------------------------------------------------

// The area in which the thing hurts. One without a box of its own is a point.
Box Marksman::box_of(const Instance& thing, const Harm& harm) {
  const Box point{pixel(thing.x), pixel(thing.y), pixel(thing.x), pixel(thing.y)};
  Box box = (thing.box().empty() ? point : thing.box()).grown(harm.around);
  if (thing.scale_x < 0) box.left -= harm.ahead;
  else box.right += harm.ahead;
  return box;
}

void Marksman::add_danger(const Instance& thing) {
  Track& seen = tracks_[thing.id()];
  seen.follow(thing);
  const auto harm = std::ranges::find(harms, Sprite(thing.sprite), &Harm::picture);
  if (harm == harms.end() || thing.picture() > harm->until) return;

  constexpr int always = 4;  // pixels to keep clear of everything
  Danger danger{.box = box_of(thing, *harm), .margin = harm->wider + always, .burns = harm->burns};
  expect_flight(danger, seen, *harm);
  if (harm->until < for_ever) danger.lasts = static_cast<int>((harm->until + 1 - thing.frame) / thing.frame_speed);
  const bool falls = danger.speed.y > 0 || danger.acceleration.y > 0;
  if (harm->moves == Harm::rocket) expect_rocket(danger, thing);
  else if (falls) expect_landing(danger, thing, *harm);
  if (harm->moves == Harm::blast) expect_spread(thing);
  dangers_.push_back(danger);
}

// Things go on as they moved last. Dynamite crosses the yard at the same speed all the time.
void Marksman::expect_flight(Danger& danger, const Track& seen, const Harm& harm) {
  if (seen.has_just_appeared()) return;
  danger.speed = seen.speed;
  danger.acceleration = seen.acceleration;
  const bool is_thrown_dynamite = harm.moves == Harm::dynamite && seen.speed.x != 0 && seen.age > 0;
  if (!is_thrown_dynamite) return;
  danger.speed.x = (seen.at.x - seen.first_x) / seen.age;
  danger.acceleration.x = 0;
}

// Works out when a falling thing lands. Dynamite explodes there, and platforms stop it, too.
void Marksman::expect_landing(Danger& danger, const Instance& thing, const Harm& harm) const {
  const bool explodes = harm.moves == Harm::dynamite;
  auto y_after = [&](int t) { return thing.y + danger.speed.y * t + danger.acceleration.y * t * t / 2; };
  auto floor_after = [&](int t) {
    return explodes ? floor_under(thing.x + danger.speed.x * t, y_after(std::max(t - 1, 0))) : ground - floor_below;
  };
  danger.lands = 0;
  while (danger.lands < foresight && y_after(danger.lands) < floor_after(danger.lands) - 1) ++danger.lands;
  if (!explodes) return;
  constexpr int blast_lasts = 15;  // frames
  danger.begins = danger.lands - 1;
  danger.lasts = danger.lands + blast_lasts;
}

// The rocket flies down at a slant. From where it lands, blasts run to both sides.
void Marksman::expect_rocket(Danger& danger, const Instance& rocket) {
  constexpr int speed = 10, blast_lasts = 20;         // pixels a frame, and frames
  constexpr int lands_above = 124, first_blast = 40;  // pixels from the room's lower end, and to either side
  danger.lands = pixel((room_height() - lands_above - rocket.y) / speed) + 1;
  danger.begins = danger.lands - 1;
  danger.lasts = danger.lands + blast_lasts;
  const int way = rocket.scale_x < 0 ? -1 : 1;
  for (int to : {-1, 1}) expect_blasts(rocket.x + way * danger.lands * speed + first_blast * to, to, danger.lands);
}

// A blast that has just gone off is the first of several.
void Marksman::expect_spread(const Instance& blast) {
  constexpr int spreads_until = 3;  // drawing
  if (blast.frame > spreads_until) return;
  const int age = pixel(blast.frame / blast.frame_speed);
  expect_blasts(blast.x, blast.scale_x < 0 ? -1 : 1, -age);
}

// Blasts follow each other along the floor, and each lingers for a while. `begins`: frames until the first one
void Marksman::expect_blasts(double from, int way, int begins) {
  constexpr int blasts = 9, apart = 40;            // how many, and pixels from one to the next
  constexpr int delay = 5, lasts = 20, early = 2;  // frames: `early` is the bot's caution
  constexpr int reach = 22, high = 61;             // pixels of a blast to each side, and up from the ground
  const Box first{pixel(from) - reach, ground - high, pixel(from) + reach - 1, ground};
  for (int i = 0; i < blasts; ++i) {
    const int starts = begins + delay * i;
    dangers_.push_back({.box = first.moved(apart * way * i, 0),
                        .begins = starts - early,
                        .lasts = starts + lasts,
                        .burns = true});
  }
}

// The y of a figure that stands on the next platform or floor below this place
double Marksman::floor_under(double x, double y) const {
  constexpr int half_width = 16;  // pixels
  double floor = ground - floor_below;
  for (const Box& box : platforms_) {
    const int on_platform = box.top - floor_below;
    const bool is_over_it = x + half_width > box.left && x - half_width < box.right;
    if (is_over_it && on_platform >= y - 1) floor = std::min<double>(floor, on_platform);
  }
  return floor;
}
