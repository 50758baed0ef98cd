// The gunslinger's yard is full of things that fly, fall, spread and linger. So the bot for this fight looks farther
// ahead than the others: for each way to walk and each moment to jump it works out the next fifty frames, with
// platforms and dynamite. It fetches the revolver, shoots from afar, parries what it cannot escape, and draws in the
// duel when the second sign appears.

#include "bosses/floor/cards.h"
#include "bosses/floor/vigilante.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

namespace yard {

constexpr int foresight = 50;                         // frames that the bot looks ahead
constexpr double walks = 7, dashes = 10, jumps = 11;  // pixels a frame, those of the player
constexpr int wall = 64, ground = 448;                // pixels: the width of the yard's walls, and the y of its floor
constexpr int feet = 46;                              // pixels from a figure's origin down to the ground
constexpr int for_ever = 1000;                        // frames

// Frames until a blow lands that the bot needs to do something
constexpr double to_turn = 8, to_stand = 15, to_aim = 20, to_do_without_a_parry = 4;

struct Harm {
  Sprite picture;
  int wider = 0;         // pixels to keep clear of it, on both sides
  int ahead = 0;         // pixels that it reaches farther on the side that it faces
  int around = 0;        // pixels that it reaches in all directions once it explodes. Before that it is harmless
  int until = for_ever;  // last frame of the picture that hurts
  bool burns = false;    // hurts for longer than a parry lasts
};
const Harm harms[] = {
    {.picture = spr_playerV_mach1, .wider = 10},
    {.picture = spr_playerV_bootsmove, .wider = 10},
    {spr_playerV_divekickstart},
    {spr_playerV_divekick},
    {.picture = spr_vigilante_flamethrowerintro, .ahead = 172, .burns = true},
    {.picture = spr_vigilante_flamethrower, .ahead = 172, .burns = true},
    {.picture = spr_playerV_revolverhold, .wider = 100},  // the bullet leaves the barrel here
    {spr_revolver_shot},
    {spr_rapid_bullet},
    {spr_cowbounce},
    {spr_cowidle},
    {spr_johnecheese},
    {.picture = spr_crate, .wider = 24},
    {.picture = spr_dynamite, .wider = 12, .around = 32},
    {.picture = spr_dynamiteexplosion, .until = 4},
    {.picture = spr_bossrocket, .around = 64, .burns = true},
    {.picture = spr_bombexplosion, .until = 9, .burns = true},
    {.picture = spr_floor_blast, .until = 9, .burns = true},
    {.picture = spr_zadivadaz_TVprojectile, .wider = 16},
    {.picture = spr_zadivadaz_TVprojectilebounce, .wider = 16},
    {spr_minigun_bullet},
    {spr_thrown_gun},
    {.picture = spr_lonebrick_roll, .wider = 16},
    {.picture = spr_medieval_missile, .wider = 8},
    {.picture = spr_cog, .wider = 10},
};

// Something dangerous, and how the bot expects it to move
struct Danger {
  Box box;
  int wider = 0;                                        // pixels added to its box on both sides
  Point speed, gains;                                   // pixels a frame, and the change of that
  int begins = 0, lands = for_ever, lasts = for_ever;   // frames until it begins to hurt, lands and is gone
  bool burns = false;                                   // hurts for longer than a parry lasts
  Box after(int frames) const;
};

Box Danger::after(int t) const {
  t = std::min(t, lands);
  // Something that speeds up stops doing so at 9 pixels a frame.
  const double left = gains.x * speed.x > 0 ? (9 - std::abs(speed.x)) / std::abs(gains.x) : t;
  const double quickens = std::clamp(left, 0.0, 1.0 * t);
  const Box there = box.moved(pixel(speed.x * t + gains.x * quickens * (t - quickens / 2)),
                              pixel(speed.y * t + gains.y * t * t / 2));
  const int past_right = std::max(there.right - room_width() + wall, 0), past_left = std::max(wall - there.left, 0);
  return there.moved(past_left - past_right, -std::max(there.bottom - ground - 2, 0));
}

class Marksman {
 public:
  void think(Fighter& fighter);

 private:
  struct Plan {
    int way = 0;        // -1, 0, 1
    int jumps_at = -1;  // frames from now; -1: never
    double pace = walks;
  };
  struct Before {
    Point at, speed, gains;
    double from = 0;  // x at which it was first seen
    int frames = -1;  // frames since then
  };

  // What it sees
  std::map<Id, Before> before_;
  std::vector<Danger> dangers_;
  std::vector<Box> platforms_;

  // What it wants. Each step of a frame may change that for the next.
  double wants_ = 480;    // x at which it would like to stand now
  double place_ = 240;    // x at which it would like to stand when nothing is to be fetched
  bool above_ = false;    // what it wants is above its head
  bool fetches_ = false;  // the revolver: worth going into a corner
  bool settled_ = false;  // far enough from the boss to aim
  int now_ = 0, last_shot_ = 0;  // this frame, and that of the last shot that hit the boss
  double careful_ = 0;           // frames of safety that the bot insists on

  void look();
  const Before& follow(const Instance& thing);
  void add_danger(const Instance& thing);
  void expect_landing(Danger& danger, const Instance& thing, bool explodes) const;
  void expect_rocket(Danger& danger, const Instance& rocket);
  void expect_blasts(double from, int way, int begins);

  void chase_prey(Fighter& fighter);
  void fetch_revolver(Fighter& fighter);
  void shoot_and_move(Fighter& fighter, const Boss& enemy);
  int take_aim(const Instance& enemy);
  Plan best_plan() const;
  double cost_of(const Plan& plan) const;
  double safe_for(const Plan& plan, bool by_a_hair = false) const;
  double floor_below(double x, double y) const;
};

void Marksman::think(Fighter& fighter) {
  now_ = fighter.frames;
  careful_ = std::clamp(64 - (now_ - last_shot_) / 30, 15, foresight + 1);  // less with time, or no fight would end
  look();
  auto* enemy = first<Boss>();
  if (!enemy) {
    fighter.wants = wants_;  // the key of a beaten boss
    return;
  }
  const obj_player& player = fighter.stage.player();
  fighter.wants = player.x;
  chase_prey(fighter);
  const auto* duellist = enemy->as<obj_vigilanteboss>();
  const bool must_draw = duellist && duellist->signspr == spr_duel_shoot && duellist->signy > -80;
  if (must_draw) fighter.stage.tap(Key::slap);
  if (enemy->state == states::duel || !player.in(states::normal, states::jump)) return;
  fetch_revolver(fighter);
  shoot_and_move(fighter, *enemy);
}

// ---- What the bot sees -------------------------------------------------------------------------

void Marksman::look() {
  dangers_.clear();
  platforms_.clear();
  for (auto& platform : all<obj_platform>()) platforms_.push_back(platform.box());
  for (auto& thing : all<Instance>())
    if (thing.visible && thing.sprite) add_danger(thing);

  const obj_player1* player = first<obj_player1>();
  constexpr double on_the_left = 240, on_the_right = 720;
  for (auto& enemy : all<Boss>()) {
    const bool stays = std::abs(before_[enemy.id()].speed.x) < 3;
    if (stays) place_ = enemy.x < room_width() / 2 ? on_the_right : on_the_left;
  }
  wants_ = place_;
  above_ = false;
  for (auto& card : all<obj_hppickup>()) {
    wants_ = card.x;
    above_ = player->y - card.y > 60 && std::abs(card.x - player->x) < 40;
  }
  for (auto& key : all<obj_bosskey>()) wants_ = key.x;
}

// Compares the thing's place with that in the last frame.
const Marksman::Before& Marksman::follow(const Instance& thing) {
  Before& seen = before_[thing.id()];
  const Point speed{thing.x - seen.at.x, thing.y - seen.at.y};
  const Point gains{speed.x - seen.speed.x, speed.y - seen.speed.y};
  const bool is_new = seen.frames < 0;
  seen = {.at = {thing.x, thing.y},
          .speed = speed,
          .gains = gains,
          .from = is_new ? +thing.x : seen.from,
          .frames = seen.frames + 1};
  return seen;
}

static Box reach_of(const Instance& thing, const Harm& harm, int wider) {
  const Box point{pixel(thing.x), pixel(thing.y), pixel(thing.x), pixel(thing.y)};
  Box reach = thing.box().empty() ? point : thing.box();
  reach = reach.grown(harm.around);
  if (thing.scale_x < 0) reach.left -= harm.ahead;
  else reach.right += harm.ahead;
  reach.left -= wider;
  reach.right += wider;
  return reach;
}

void Marksman::add_danger(const Instance& thing) {
  const Before& seen = follow(thing);
  const auto harm = std::ranges::find(harms, Sprite(thing.sprite), &Harm::picture);
  if (harm == std::end(harms) || thing.picture() > harm->until) return;

  const int wider = harm->wider + 4;
  Danger danger{.box = reach_of(thing, *harm, wider), .wider = wider, .burns = harm->burns};
  const bool has_just_appeared = std::abs(seen.speed.x) >= 40 || std::abs(seen.speed.y) >= 40;
  if (!has_just_appeared) {
    auto steady = [](double gain) { return std::abs(gain) > 2.5 ? 0 : gain; };  // a larger change is a new movement
    danger.speed = seen.speed;
    danger.gains = {steady(seen.gains.x), steady(seen.gains.y)};
    const bool is_thrown = thing.sprite == spr_dynamite && seen.speed.x != 0 && seen.frames > 0;
    if (is_thrown) {  // at a constant speed
      danger.speed.x = (thing.x - seen.from) / seen.frames;
      danger.gains.x = 0;
    }
  }
  if (harm->until < for_ever) danger.lasts = static_cast<int>((harm->until + 1 - thing.frame) / thing.frame_speed);
  const bool falls = danger.speed.y > 0 || danger.gains.y > 0;
  if (falls) expect_landing(danger, thing, harm->around > 0);
  if (thing.sprite == spr_bossrocket) expect_rocket(danger, thing);
  const bool spreads = thing.sprite == spr_floor_blast && thing.frame <= 3;
  if (spreads) expect_blasts(thing.x, thing.scale_x < 0 ? -1 : 1, -pixel(thing.frame / thing.frame_speed));
  dangers_.push_back(danger);
}

// Works out when a falling thing lands. An explosive goes off there, and platforms stop it, too.
void Marksman::expect_landing(Danger& danger, const Instance& thing, bool explodes) const {
  auto y_after = [&](int t) { return thing.y + danger.speed.y * t + danger.gains.y * t * t / 2; };
  auto floor_after = [&](int t) {
    return explodes ? floor_below(thing.x + danger.speed.x * t, y_after(std::max(t - 1, 0))) : ground - feet;
  };
  danger.lands = 0;
  while (danger.lands < foresight && y_after(danger.lands) < floor_after(danger.lands) - 1) ++danger.lands;
  if (!explodes) return;
  danger.begins = danger.lands - 1;
  danger.lasts = danger.lands + 15;
}

// The rocket flies down at a slant. From where it lands, blasts run to both sides.
void Marksman::expect_rocket(Danger& danger, const Instance& rocket) {
  constexpr int speed = 10;         // pixels a frame
  constexpr int lands_above = 124;  // pixels from the room's lower end
  constexpr int first_blast = 40;   // pixels to either side
  danger.lands = pixel((room_height() - lands_above - rocket.y) / speed) + 1;
  danger.begins = danger.lands - 1;
  danger.lasts = danger.lands + 20;
  const int way = rocket.scale_x < 0 ? -1 : 1;
  for (int to : {-1, 1}) expect_blasts(rocket.x + way * danger.lands * speed + first_blast * to, to, danger.lands);
}

// Blasts follow each other along the floor, and each lingers for a while.
void Marksman::expect_blasts(double from, int way, int begins) {
  const Box first{pixel(from) - 22, ground - 61, pixel(from) + 21, ground};
  for (int i = 0; i < 9; ++i)
    dangers_.push_back({.box = first.moved(40 * way * i, 0),
                        .begins = begins + 5 * i - 2,
                        .lasts = begins + 5 * i + 20,
                        .burns = true});
}

// ---- What the bot does -------------------------------------------------------------------------

// Runs to an enemy that can be thrown at the boss, and lets `fighter` grab it if a dash is safe.
void Marksman::chase_prey(Fighter& fighter) {
  const Instance* prey = fighter.boss.throws_others ? fighter.prey() : nullptr;
  if (!prey) return;
  const double ahead = prey->x - fighter.stage.player().x;
  wants_ = prey->x;
  fighter.dares = safe_for({.way = ahead > 0 ? 1 : -1, .pace = dashes}) > std::abs(ahead) / dashes;
}

void Marksman::fetch_revolver(Fighter& fighter) {
  const Instance* box = global.pistol ? nullptr : fighter.sees(spr_pistolpickup);
  fetches_ = box != nullptr;
  if (!box) return;
  wants_ = box->x;
  const bool is_near = std::abs(box->x - fighter.stage.player().x) < 90;
  if (is_near && fighter.frames % 20 == 0) fighter.stage.tap(Key::slap);
}

void Marksman::shoot_and_move(Fighter& fighter, const Boss& enemy) {
  const obj_player& player = fighter.stage.player();
  const int target = enemy.x > player.x ? 1 : -1;
  const bool level = std::abs(enemy.y - player.y) < 50;
  const int turn = global.pistol ? take_aim(enemy) : 0;
  Plan plan = best_plan();
  // Tap the key while the boss is ahead. Otherwise hold it, and face the boss when the charged shot leaves.
  constexpr int longest_tap = 12, nearly_charged = 42;  // frames that the key is down
  const bool taps = player.xscale == target && level && plan.way != -target && player.pistolcharge <= longest_tap;
  if (player.pistolcharge > nearly_charged) {
    if (plan.way == -target && safe_for({}) > to_stand) plan = {};
    if (!plan.way && player.xscale != target && safe_for({target}) > to_turn) plan.way = target;
  }
  const bool is_stuck = now_ - last_shot_ > 60 * 60;  // in a corner the bot could parry dynamite for ever
  if (safe_for(plan, true) < to_do_without_a_parry && !is_stuck) {
    fighter.stage.tap(Key::taunt);
    return;
  }
  const bool pulls_trigger = !taps || fighter.frames % 11 == 0;
  if (global.pistol && pulls_trigger) fighter.stage.hold(Key::slap);
  if (enemy.flash) last_shot_ = now_;
  const int way = plan.way ? plan.way : turn;
  if (way) fighter.stage.hold(way > 0 ? Key::right : Key::left);
  if (plan.jumps_at == 0 && player.grounded) fighter.stage.hold(Key::jump);
}

// Stays where it is if there is time for a shot at the boss. Returns the way to turn for that, or 0.
int Marksman::take_aim(const Instance& enemy) {
  constexpr double near = 170, far = 230;  // pixels: once settled, the bot lets the boss come nearer
  const obj_player1& player = *first<obj_player1>();
  const int way = enemy.x > player.x ? 1 : -1;
  settled_ = std::abs(enemy.x - player.x) > (settled_ ? near : far);
  const bool has_time = safe_for({}) >= std::min(to_aim, careful_) && safe_for({way}) >= std::min(to_turn, careful_);
  if (!settled_ || !has_time) return 0;
  wants_ = player.x;
  return player.xscale == way ? 0 : way;
}

// The plan that avoids blows the longest, and among equals the cheapest
Marksman::Plan Marksman::best_plan() const {
  Plan best;
  double best_worth = -1e9;
  for (const int way : {0, -1, 1})
    for (const int jumps_at : {-1, 32, 26, 20, 15, 10, 5, 0}) {
      const Plan plan{way, jumps_at};
      const double worth = std::min(safe_for(plan), careful_) * 1000 - cost_of(plan);
      if (worth <= best_worth) continue;
      best = plan;
      best_worth = worth;
    }
  return best;
}

// In pixels away from `wants_`. Corners and jumps cost more, except for a jump to what hangs above.
double Marksman::cost_of(const Plan& plan) const {
  const double from = first<obj_player1>()->x;
  const double ends_at = from + (std::abs(wants_ - from) > 12 ? plan.way * walks * 8 : 0);
  const double to_wall = std::min(from + plan.way * 56, room_width() - from - plan.way * 56);
  const double corner = fetches_ ? 0 : std::max(300 - to_wall, 0.0) * 5;
  double jump = 0;
  if (plan.jumps_at > 0) jump = 20;  // it can still be given up
  if (plan.jumps_at == 0) jump = above_ ? -200 : 60;
  return std::abs(ends_at - wants_) + corner + jump;
}

// Frames until a danger reaches the player if he follows this plan, plus a fraction for the distance that he keeps
double Marksman::safe_for(const Plan& plan, bool by_a_hair) const {
  constexpr double nearest_to_wall = wall + 16;
  const obj_player1& player = *first<obj_player1>();
  double x = player.x, y = player.y, hsp = player.hsp, vsp = player.grounded ? 0 : player.vsp;
  double clear = 80;  // pixels between the player and the nearest danger so far
  bool jumped = false;
  for (int t = 1; t <= foresight; ++t) {
    hsp = plan.way ? Approach(hsp, plan.way * plan.pace, 0.5) : 0;
    x = std::clamp(x + hsp, nearest_to_wall, room_width() - nearest_to_wall);
    const double floor = floor_below(x, y);
    const bool is_time_to_jump = plan.jumps_at >= 0 && t > plan.jumps_at;
    if (is_time_to_jump && !jumped && y >= floor) {
      vsp = -jumps;
      jumped = true;
    }
    y += vsp;
    vsp += 0.5;
    if (y >= floor) {
      y = floor;
      vsp = 0;
    }
    const Box body = player_at(x, y);
    for (const Danger& danger : dangers_) {
      if (t < danger.begins || t > danger.lasts || (by_a_hair && danger.burns)) continue;
      Box there = danger.after(t);
      if (by_a_hair) {
        there.left += danger.wider;
        there.right -= danger.wider;
      }
      if (there.touches(body)) return t + clear / 400;
      clear = std::min<double>(clear, air_between(there, body));
    }
  }
  return foresight + clear / 400;
}

// The y of a figure that stands on the next platform or floor below this place
double Marksman::floor_below(double x, double y) const {
  double floor = ground - feet;
  for (const Box& box : platforms_)
    if (box.top - feet >= y - 1 && x + 16 > box.left && x - 16 < box.right)
      floor = std::min<double>(floor, box.top - feet);
  return floor;
}

}  // namespace yard

const Manners gunslinger = {
    .thinks = [marksman = yard::Marksman()](Fighter& fighter) mutable { marksman.think(fighter); },
};
