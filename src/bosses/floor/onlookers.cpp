#include "bosses/floor/onlookers.h"

#include "bosses/floor/boss.h"
#include "bosses/floor/controller.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "presentation/palette.h"
#include "presentation/scenery/backgrounds.h"
#include "sprites.h"

DEFINE_KIND(Onlooker)
DEFINE_KIND(obj_stagelamp)
DEFINE_KIND(obj_circuscrowd)
DEFINE_KIND(obj_yardevening)
DEFINE_KIND(obj_yardfamily)
DEFINE_KIND(obj_yardcow)

static constexpr const char *tent = "Backgrounds_scroll", *meadow = "Backgrounds_3", *sky = "Backgrounds_2",
                            *yard = "Backgrounds_Ring";

// ---- What spectators notice --------------------------------------------------------------------

void Onlooker::step() {
  constexpr int reaction = 110;  // frames
  ++watched;
  hurray = std::max(hurray - 1, 0);
  ouch = std::max(ouch - 1, 0);
  const auto* fight = first<obj_bosscontroller>();
  if (fight) {
    if (fight->player_hp < player_hp_) ouch = reaction;
    player_hp_ = fight->player_hp;
  }
  const auto* boss = first<Boss>();
  if (!boss) return;
  over = boss->phase > 1;
  const double lost_now = over ? 1 : static_cast<double>(boss->wastedhits) / boss->row->hits;
  if (lost_now > lost) hurray = reaction;
  lost = lost_now;
}

Point Onlooker::eyes(double from_x, double from_y) const {
  const auto* player = first<obj_player1>();
  if (!player) return {0, 0};
  return {std::clamp((player->x - from_x) / 60, -2.0, 2.0), std::clamp((player->y - from_y) / 60, -2.0, 2.0)};
}

static bool goes_off_near(double x, double reach) {
  for (const auto& blast : all<obj_canonexplosion>())
    if (std::abs(blast.x - x) < reach) return true;
  return false;
}

static Colour mixed(Colour from, Colour to, double share) {
  const auto part = [&](int a, int b) { return static_cast<std::uint8_t>(std::lround(a + (b - a) * share)); };
  return {part(from.r, to.r), part(from.g, to.g), part(from.b, to.b)};
}

// ---- Lanterns ----------------------------------------------------------------------------------

obj_stagelamp::obj_stagelamp() {
  sprite = spr_circus_lamp;
  depth = behind_it_all - 1;
}
void obj_stagelamp::step() {
  Onlooker::step();
  if (goes_off_near(x, 260) && std::abs(speed_) < 1) speed_ += x < room_width() / 2 ? 0.9 : -0.9;
  constexpr double pull_to_rest = 0.01, keeps_of_speed = 0.985;  // shares in each frame
  speed_ = (speed_ - swing_ * pull_to_rest) * keeps_of_speed;
  swing_ += speed_;
}
void obj_stagelamp::draw() {
  const bool hangs_in_tent = sprite == spr_circus_lamp;
  const bool is_seen = hangs_in_tent ? layer(tent).visible : !over;
  if (!is_seen) return;
  const double breeze = 3 * std::sin(watched * 0.03 + x);
  draw::sprite(sprite, second_half(), x, y, {.angle = swing_ + breeze});
}

// ---- The tent ----------------------------------------------------------------------------------

static constexpr int seat_width = 56, row_height = 38;  // pixels
static constexpr int bench_y = 360;                     // of the farthest row
static constexpr double spot_follows = 0.12;  // share of the way to a fighter that his spotlight covers in a frame

void obj_circuscrowd::step() {
  Onlooker::step();
  depth = layer(layer(meadow).visible ? meadow : tent).depth - 0.5;
  move_guests();
  card_ += ((hurray > 0) - card_) * 0.2;
  dark_ = Approach(dark_, second_half(), 0.02);
  layer(tent).tint = mixed(white, {150, 150, 205}, dark_);
  move_spots();
}

// Guests sway, hop when the boss is hit, and duck when something explodes near them.
void obj_circuscrowd::move_guests() {
  for (int row = 0; row < rows; ++row)
    for (int seat = 0; seat < seats; ++seat) {
      double& rise = rises_[row][seat];
      const double own_rhythm = seat * 1.7 + row;
      double to = 2 * std::sin(watched * 0.05 + own_rhythm);
      if (hurray > 0) to = 4 + 12 * std::abs(std::sin(watched * 0.16 + own_rhythm));
      if (goes_off_near(seat * seat_width, 130)) to = -30;
      rise += (to - rise) * 0.3;
    }
}

void obj_circuscrowd::move_spots() {
  const Instance* followed[] = {first<Boss>(), first<obj_player1>()};
  for (int i = 0; i < 2; ++i)
    if (followed[i]) {
      spots_[i].x += (followed[i]->x - spots_[i].x) * spot_follows;
      spots_[i].y += (followed[i]->y - spots_[i].y) * spot_follows;
    }
}

// The odd factors mix the guests, so that neighbours differ and every fight has the same audience.
void obj_circuscrowd::draw_guest(int row, int seat, Colour light) const {
  constexpr int eyes_above = 22, hat_above = 38;  // pixels above a guest's place
  const int who = (seat * 5 + row * 7) % 6;
  const bool cheers = hurray > 0 && (seat + row) % 3 > 0;
  const bool wears_hat = (seat * 7 + row * 3) % 8 < lost * 8;
  const double at = seat * seat_width + row % 2 * seat_width / 2, y = bench_y + row * row_height - rises_[row][seat];
  draw::sprite(spr_circus_guest, who * 2 + cheers, at, y, {.tint = light});
  const Point look = eyes(at, y - eyes_above);
  draw::sprite(spr_circus_glance, 0, at + look.x, y - eyes_above + look.y, {.tint = light});
  if (wears_hat) draw::sprite(in_his_looks(spr_circus_fan), 0, at, y - hat_above, {.tint = light});
}

// Three guests of the front row are the jury. `raised`: how far they hold up their cards, from 0 to 1.
static void draw_jury(double raised, double row_bench, Colour light) {
  static constexpr struct {
    int seat, card;
  } jury[] = {{5, 1}, {9, 1}, {12, 0}};
  if (raised <= 0.05) return;
  constexpr int beside_judge = 22, hidden = 42, way_up = 62;  // pixels: to the right, below the bench, and from there
  for (const auto& judge : jury)
    draw::sprite(spr_circus_card, judge.card, judge.seat * seat_width + beside_judge,
                 row_bench + hidden - raised * way_up, {.tint = light});
}

void obj_circuscrowd::draw() {
  const double middle = screen_width / 2.0;
  // Over the meadow, where the tent is gone, the sign hangs askew.
  if (layer(meadow).visible) draw::sprite(spr_circus_applause, 0, middle + 4, -2, {.angle = 5});
  if (!layer(tent).visible) return;
  draw::sprite(spr_circus_applause, 0, middle, 0);
  for (int row = 0; row < rows; ++row) {
    const double near = 0.5 + row * 0.12, bench = bench_y + row * row_height;  // rows in front are lighter
    const Colour light = mixed(black, layer(tent).tint, near);
    for (int seat = 0; seat < seats; ++seat) draw_guest(row, seat, light);
    if (row == rows - 1) draw_jury(card_, bench, light);
    draw::sprite_tiled(spr_circus_bench, 0, 0, bench, room_width(), row_height, {.tint = light});
  }
  constexpr double ring_y = 428, ring_height = 30;
  draw::sprite_tiled(spr_circus_ring, 0, 0, ring_y, room_width(), ring_height, {.tint = layer(tent).tint});
  if (dark_ > 0) draw_spots();
}

void obj_circuscrowd::draw_spots() const {
  constexpr double wide = 84;
  constexpr Point lamps[] = {{780, -40}, {180, -40}};  // the boss's, and the player's
  for (int i = 0; i < 2; ++i) {
    const Point at = spots_[i], lamp = lamps[i];
    draw::pen = {.colour = {66, 62, 84}, .alpha = 0.2 * dark_, .blend = draw::Blend::add};
    draw::triangle(lamp, {at.x - wide, at.y}, {at.x + wide, at.y});
    draw::pen.alpha = 0.36 * dark_;
    draw::circle(at.x, at.y, wide);
  }
  draw::pen = {};
}

// ---- The yard ----------------------------------------------------------------------------------

static Colour evening(double gone) {
  constexpr Colour day{226, 230, 240}, red{226, 158, 184}, night{116, 108, 176};
  return gone < 0.5 ? mixed(day, red, gone * 2) : mixed(red, night, gone * 2 - 1);
}

void obj_yardevening::step() {
  Onlooker::step();
  depth = layer(sky).depth - 0.5;
  gone_ = Approach(gone_, lost, 0.002);
  for (const char* name : {sky, yard}) layer(name).tint = over ? white : evening(gone_);
}
void obj_yardevening::draw() {
  const Colour light = mixed(white, {225, 132, 120}, gone_);
  if (!over) draw::sprite(spr_pickleyard_sun, hurray > 0, 250, 150 + 210 * gone_, {.tint = light});
}

// The family hops when the player is hit. It ducks when the gunslinger is hit, or something explodes nearby.
void obj_yardfamily::step() {
  Onlooker::step();
  depth = layer(yard).depth - 0.5;
  double to = ouch > 0 ? 10 * std::abs(std::sin(watched * 0.2)) : 0;
  if (hurray > 0 || goes_off_near(x, 150)) to = -16;
  rise_ += (to - rise_) * 0.25;
}
void obj_yardfamily::draw() {
  if (over) return;
  const Colour light = layer(yard).tint;
  constexpr int calm = 0, glad = 1, shocked = 2, moods = 3;  // drawings of each relative
  int mood = calm;
  if (ouch > 0) mood = glad;
  if (hurray > 0) mood = shocked;
  constexpr double apart = 33, rim = 132;  // pixels between two relatives, and from the jar's floor to its rim
  constexpr int lower[] = {-2, 0, 18};     // pixels that each of them is lower than the one in the middle
  for (int i = -1; i <= 1; ++i) {          // left, middle, right
    const double at = x + i * apart, breath = std::sin(watched * 0.04 + i * 2);
    const double top = y - rim + lower[i + 1] - rise_ * (1 + i * 0.3) + breath;
    draw::sprite(spr_pickleyard_relative, (i + 1) * moods + mood, at, top, {.tint = light});
    const Point look = eyes(at, top);
    if (!hurray) draw::sprite(spr_pickleyard_glance, 0, at + look.x, top + look.y, {.tint = light});
  }
  draw::sprite(spr_pickleyard_label, x > room_width() / 2, x, y, {.tint = light});
}

void obj_yardcow::step() {
  Onlooker::step();
  depth = layer(yard).depth + 0.5;
  const bool danger = goes_off_near(x, 200);
  ducks_ = Approach(ducks_, danger ? 70 : 0, danger ? 9 : 0.7);
  if (const auto* player = first<obj_player1>(); player && std::abs(player->x - x) > 40) scale_x = sign(player->x - x);
}

// The cow chews straw, and later the gunslinger's hat. Nobody sees it while the yard is dark.
void obj_yardcow::draw() {
  const bool yard_is_dark = over && layer(yard).sprite != bg_vigilante_closingring;
  if (yard_is_dark) return;
  const int chews = watched / 14 % 4;  // four drawings with the straw, and four with the hat
  draw::sprite(spr_pickleyard_cow, second_half() ? chews + 4 : chews, x, y + ducks_,
               {.scale_x = scale_x, .tint = layer(yard).tint});
}
