// How the rank screen looks.

#include <numbers>

#include "frame/languages.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/award.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/rank_screen.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

// What the screen shows with each letter, from D to P
static constexpr struct Mood {
  const char* verdict = "";
  Sprite pose;
  Colour ground, stripe;
  int rays = 0;      // behind the chef
  int toppings = 0;  // that come down like confetti
  int drops = 0;     // of rain
} moods[] = {
    {.verdict = "rank_d", .pose = spr_rank_pose_d, .ground = {92, 90, 108}, .stripe = {82, 80, 98},
     .drops = 70},
    {.verdict = "rank_c", .pose = spr_rank_pose_c, .ground = {62, 100, 170}, .stripe = {54, 88, 154}},
    {.verdict = "rank_b", .pose = spr_rank_pose_b, .ground = {58, 146, 92}, .stripe = {48, 130, 82},
     .rays = 6},
    {.verdict = "rank_a", .pose = spr_rank_pose_a, .ground = {190, 54, 66}, .stripe = {170, 44, 62},
     .rays = 9, .toppings = 10},
    {.verdict = "rank_s", .pose = spr_rank_pose_s, .ground = {228, 150, 36}, .stripe = {214, 132, 30},
     .rays = 12, .toppings = 28},
    {.verdict = "rank_p", .pose = spr_rank_pose_p, .ground = {122, 54, 190}, .stripe = {104, 42, 170},
     .rays = 16, .toppings = 50},
};
// The mood until the letter lands. It does not give the letter away.
static constexpr Mood suspense{.pose = spr_rank_pose_waiting, .ground = {36, 26, 56}, .stripe = {42, 32, 66}};
static constexpr Colour ink{36, 26, 56}, gold{255, 228, 92};

// A scattered number, 0 to 1, which is the same for a piece in every frame. Each piece has one of each sort. The
// factors mean nothing: any large ones scatter well.
enum class Scatter { x = 1, y, speed, spin };
static double scattered(int piece, Scatter sort) {
  return cycle(std::sin(piece * 12.9898 + static_cast<int>(sort) * 78.233) * 43758.5, 0, 1);
}

static const Mood& mood_at(int age, const RunResult& result) {
  return age < obj_rank::letter_lands ? suspense : moods[result.rank];
}

// Draws everything but the background onto the sheet.
void obj_rank::draw_sheet() {
  if (!sheet_) sheet_ = draw::Picture(screen_width, screen_height);
  draw::Into into(sheet_);
  draw::clear({0, 0, 0, 0});
  draw_chef();
  draw_score();
  draw_lines();
  draw_letter();
  draw_toppins();
  draw::pen = {.font = lang_get_font("creditsfont")};
  const Point size = scr_text_arr_size(go_on_);
  const bool blinks_on = (age - all_shown) % 60 < 45;
  if (age >= all_shown && blinks_on) scr_draw_text_arr(930 - size.x, 515 - size.y / 2, go_on_);
}

void obj_rank::draw_screen() {
  if (alarms[0].running()) return draw::clear(black);  // the hub appears out of black
  draw_sheet();
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  draw_backdrop();
  draw_weather();
  if (!result.boss && age >= band_comes) {  // the band behind the toppins, which rises from below
    const double top = screen_height - 110 * award::share(age, band_comes, band_rises_for);
    award::fill(ink, 0.85);
    draw::rectangle(0, fit.get_fit_y(top), draw::width(), draw::height());
  }
  const double jolt = age < letter_lands ? 0 : 10 * (1 - award::share(age, letter_lands, 20));
  draw::picture(sheet_, std::round(fit.get_fit_x(jolt * (2 * scattered(age, Scatter::x) - 1))),
                std::round(fit.get_fit_y(jolt * (2 * scattered(age, Scatter::y) - 1))),
                {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale});
  award::fill(white, std::max(1 - award::share(age, 0, 20), jolt / 20));
  draw::rectangle(0, 0, draw::width(), draw::height());
}

void obj_rank::draw_backdrop() const {
  const Mood& mood = mood_at(age, result);
  const double width = draw::width(), height = draw::height();
  award::fill(mood.ground);
  draw::rectangle(0, 0, width, height);
  award::fill(mood.stripe);
  for (double left = std::floor(cycle(age * 0.5, 0, 128)) - 128; left < width + height; left += 128) {
    draw::triangle({left, 0}, {left + 64, 0}, {left - height, height});
    draw::triangle({left + 64, 0}, {left + 64 - height, height}, {left - height, height});
  }

  const Point sun{width / 2 - 250, height / 2 - 35};
  const double reach = (width + height) * award::share(age, letter_lands, 25);
  auto rim = [&](double turns) {
    const double angle = turns * 2 * std::numbers::pi;
    return Point{sun.x + std::cos(angle) * reach, sun.y + std::sin(angle) * reach};
  };
  award::fill({255, 244, 200}, 0.16);
  if (age < letter_lands) {  // two searchlights on the chef
    for (const double side : {-1, 1}) {
      const double x = sun.x + side * std::sin(age * 0.15) * 40;
      draw::triangle({sun.x + side * 220, -80}, {x - side * 70 - 190, height}, {x - side * 70 + 190, height});
    }
  }
  for (int i = 0; i < mood.rays; ++i) {
    const double from = 1.0 * i / mood.rays + age * mood.rays / 20000.0;
    draw::triangle(sun, rim(from), rim(from + 0.45 / mood.rays));
  }
}

void obj_rank::draw_weather() const {
  if (age < letter_lands) return;
  constexpr Sprite toppings[] = {spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4,
                                 spr_collecticon5};
  const double round = draw::height() + 80;  // pixels that a piece falls before it begins again
  // Each piece begins above the screen, and begins there again once it has fallen out of it.
  auto fallen = [&](int piece, double speed) {
    const double begins_above = scattered(piece, Scatter::y) * round;
    const double y = (age - letter_lands) * speed * (1 + scattered(piece, Scatter::speed)) - begins_above;
    return (y < 0 ? y : cycle(y, 0, round)) - 40;
  };
  for (int i = 0; i < moods[result.rank].toppings; ++i)
    draw::sprite(toppings[i % 5], 0, scattered(i, Scatter::x) * draw::width() + std::sin(age * 0.04 + i) * 24,
                 fallen(i, 2.2), {.angle = age * (scattered(i, Scatter::spin) * 8 - 4)});
  award::fill({176, 200, 236}, 0.6);
  for (int i = 0; i < moods[result.rank].drops; ++i) {
    const double top = fallen(i, 9), left = scattered(i, Scatter::x) * (draw::width() + 100) - top / 6;
    draw::line(left, top, left - 4, top + 24, 2);
  }
}

// The chef bites his nails until the letter lands.
void obj_rank::draw_chef() const {
  const auto* player = first<obj_player1>();
  const double squash = age < letter_lands ? 0 : 0.15 * (1 - award::share(age, letter_lands, 10));
  draw::sprite(in_his_looks(mood_at(age, result).pose), age * 0.25, 230, 235 + 160 * squash,
               {.scale_x = 1 + squash, .scale_y = 1 - squash, .effect = player ? clothes_of(*player) : draw::Effect{}});
}

void obj_rank::draw_letter() const {
  if (age < letter_comes) return;
  const double scale = 3 - 2 * award::share(age, letter_comes, letter_lands - letter_comes);
  const double sway = std::sin(age * 0.06) * result.rank * award::share(age, letter_lands, 30);
  draw::sprite(spr_rank_letter, result.rank, 690, 120,
               {.scale_x = scale, .scale_y = scale, .angle = sway, .alpha = award::share(age, letter_comes - 1, 4)});
  if (age >= letter_lands)
    award::write(lang_get_font("smallfont"), draw::Align::centre, 230, 412,
                 lang_get_value(moods[result.rank].verdict), white, 2);
}

// The panel on the right, with the score and the lines below it
static constexpr double panel_left = 500, panel_width = 420, text_left = 520, text_right = 900;

void obj_rank::draw_score() const {
  if (age < score_comes) return;
  award::fill(ink, 0.7);
  draw::rectangle(panel_left, 214, panel_width, result.boss ? 146 : 212);
  if (result.boss)
    return award::write(lang_get_font("bigfont"), draw::Align::centre, panel_left + panel_width / 2, 246,
                        lang_get_value("rank_beaten"));

  const double counted = award::share(age, score_comes, score_counted - score_comes);
  award::write(lang_get_font("bigfont"), draw::Align::left, text_left, 240, lang_get_value("rank_score"));
  award::write(lang_get_font("bigfont"), draw::Align::right, text_right, 240,
               concat(std::floor(result.score * counted)), gold);
  if (age >= score_counted && result.score > result.best_before)
    award::write(lang_get_font("smallfont"), draw::Align::right, text_right, 268, lang_get_value("rank_best"),
                 age % 20 < 10 ? gold : white);
}

static void draw_tick(double right, double y, bool earned) {
  for (const auto& [colour, thickness] : {std::pair{ink, 11}, {earned ? gold : white, 6}}) {
    award::fill(colour);
    const double over = thickness / 4.0;
    if (!earned) {
      draw::line(right - 24 - over, y, right - 4 + over, y, thickness);
      continue;
    }
    draw::line(right - 30 - over, y - 1 - over, right - 20 + over, y + 9 + over, thickness);
    draw::line(right - 20 - over, y + 9 + over, right - 2 + over, y - 11 - over, thickness);
  }
}

void obj_rank::draw_lines() const {
  for (std::size_t i = 0; i < lines_.size() && age >= line_comes(i); ++i) {
    const Line& line = lines_[i];
    const double y = 300 + 35.0 * i, late = 30 * (1 - award::share(age, line_comes(i), 5));
    award::write(lang_get_font("smallfont"), draw::Align::left, text_left + late, y, line.name,
                 line.earned ? gold : white, 2);
    if (line.value.empty()) draw_tick(text_right, y, line.earned);
    else
      award::write(global.combofont.get(), draw::Align::right, text_right, y, line.value, line.earned ? gold : white);
  }
}

void obj_rank::draw_toppins() const {
  if (result.boss || age < band_comes + band_rises_for) return;
  constexpr double toppins_y = 465, money_y = 485, new_money_y = 524;
  int money = money_before_;
  for (int i = 0; i < toppins_there_ && age >= toppin_comes(i); ++i) {
    const double x = 90 + 80 * i, landed = award::share(age, toppin_comes(i), 14);
    if (!result.toppins[i]) {
      draw::sprite(toppin_picture(i), 0, x, toppins_y, {.alpha = landed, .effect = draw::flat({74, 62, 100})});
      continue;
    }
    const double hop = std::sin(landed * std::numbers::pi) * 40;
    draw::sprite(toppin_picture(i, landed < 1), age * 0.25 + i, x, toppins_y - hop);
    if (!result.newtoppin[i]) continue;
    money += 10;
    award::write(global.smallnumber_fnt.get(), draw::Align::right, x - 22, new_money_y, "+");
    award::write(global.moneyfont.get(), draw::Align::left, x - 22, new_money_y, "$10", white, 1.2 - 0.2 * landed);
  }
  draw::sprite(spr_pigtotal, 0, 600, money_y);
  award::write(global.moneyfont.get(), draw::Align::right, 720, money_y, money_text(money));
}
