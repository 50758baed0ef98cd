// How the rank screen looks.

#include <numbers>

#include "frame/languages.h"
#include "frame/screen_fit.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/award.h"
#include "level/cycle/run/rank_screen.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

// What the chef shows and reads with each letter, from D to P
static constexpr struct Verdict {
  const char* words;  // their key in the language file
  Sprite pose;
} verdicts[] = {{"rank_d", spr_rank_pose_d}, {"rank_c", spr_rank_pose_c}, {"rank_b", spr_rank_pose_b},
                {"rank_a", spr_rank_pose_a}, {"rank_s", spr_rank_pose_s}, {"rank_p", spr_rank_pose_p}};
static constexpr Colour ink{36, 26, 56}, gold{255, 228, 92};

// Places on the sheet, which is as large as the game's usual picture
static constexpr Point chef{230, 235}, letter{690, 120}, verdict{230, 412};
static constexpr Point go_on_ends{930, 515};
static constexpr double panel_left = 500, panel_top = 214, panel_width = 420;  // on the right: the score and the lines
static constexpr double text_left = 520, text_right = 900, score_y = 240, new_best_y = 268, first_line_y = 300;
static constexpr double first_toppin_x = 90, toppins_y = 465, money_y = 485, new_money_y = 524;
static constexpr double pig_x = 600, money_right = 720;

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
  draw_go_on();
}

// The key that leads on, which blinks once all is shown.
void obj_rank::draw_go_on() const {
  const bool blinks_on = (age - all_shown) % 60 < 45;
  if (age < all_shown || !blinks_on) return;
  draw::pen = {.font = lang_get_font("creditsfont")};
  const Point size = scr_text_arr_size(go_on_);
  scr_draw_text_arr(go_on_ends.x - size.x, go_on_ends.y - size.y / 2, go_on_);
}

// The band behind the toppins, which rises from below.
static void draw_band(int age, const ScreenFit& fit) {
  constexpr double height = 110;
  const double top = screen_height - height * award::share(age, obj_rank::band_comes, obj_rank::band_rises_for);
  award::fill(ink, 0.85);
  draw::rectangle(0, fit.get_fit_y(top), draw::width(), draw::height());
}

// The distance by which a blow has moved the sheet in this frame: up to `reach` pixels to any side.
static Point jolt(int age, double reach) {
  return {reach * (2 * award::scattered(age, award::Scatter::x) - 1),
          reach * (2 * award::scattered(age, award::Scatter::y) - 1)};
}

void obj_rank::draw_screen() {
  if (alarms[goes_home].running()) return draw::clear(black);  // the hub appears out of black
  draw_sheet();
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  draw_backdrop();
  draw_weather();
  if (!result.boss && age >= band_comes) draw_band(age, fit);

  // The landing letter shakes the sheet and lights up the screen, less and less for 20 frames.
  const double blow = age < letter_lands ? 0 : 1 - award::share(age, letter_lands, 20);
  const Point sheet = jolt(age, 10 * blow);
  draw::picture(sheet_, std::round(fit.get_fit_x(sheet.x)), std::round(fit.get_fit_y(sheet.y)),
                {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale});
  const double white_at_start = 1 - award::share(age, 0, 20);
  award::fill(white, std::max(white_at_start, blow / 2));
  draw::rectangle(0, 0, draw::width(), draw::height());
}

// The chef bites his nails until the letter lands.
void obj_rank::draw_chef() const {
  const auto* player = first<obj_player1>();
  const bool waits = age < letter_lands;
  const Sprite pose = waits ? spr_rank_pose_waiting : verdicts[result.rank].pose;
  const double squash = waits ? 0 : 0.15 * (1 - award::share(age, letter_lands, 10));
  constexpr double middle_to_feet = 160;  // a squashed chef stays on the ground
  draw::sprite(in_his_looks(pose), age * 0.25, chef.x, chef.y + middle_to_feet * squash,
               {.scale_x = 1 + squash, .scale_y = 1 - squash, .effect = player ? clothes_of(*player) : draw::Effect{}});
}

void obj_rank::draw_letter() const {
  if (age < letter_comes) return;
  const double scale = 3 - 2 * award::share(age, letter_comes, letter_lands - letter_comes);  // it comes from in front
  const double full_sway = award::share(age, letter_lands, 30);  // sways only once it has landed
  const double sway = std::sin(age * 0.06) * result.rank * full_sway;  // degrees: the better the letter, the more
  const double alpha = award::share(age, letter_comes - 1, 4);
  draw::sprite(spr_rank_letter, result.rank, letter.x, letter.y,
               {.scale_x = scale, .scale_y = scale, .angle = sway, .alpha = alpha});
  if (age >= letter_lands)
    award::write(lang_get_font("smallfont"), draw::Align::centre, verdict.x, verdict.y,
                 lang_get_value(verdicts[result.rank].words), white, 2);
}

void obj_rank::draw_score() const {
  if (age < score_comes) return;
  award::fill(ink, 0.7);
  const double panel_height = result.boss ? 146 : 212;
  draw::rectangle(panel_left, panel_top, panel_width, panel_height);
  if (result.boss)
    return award::write(lang_get_font("bigfont"), draw::Align::centre, panel_left + panel_width / 2, panel_top + 32,
                        lang_get_value("rank_beaten"));

  const double counted = award::share(age, score_comes, score_counted - score_comes);
  award::write(lang_get_font("bigfont"), draw::Align::left, text_left, score_y, lang_get_value("rank_score"));
  award::write(lang_get_font("bigfont"), draw::Align::right, text_right, score_y,
               concat(std::floor(result.score * counted)), gold);
  if (age >= score_counted && result.score > result.best_before)
    award::write(lang_get_font("smallfont"), draw::Align::right, text_right, new_best_y, lang_get_value("rank_best"),
                 age % 20 < 10 ? gold : white);
}

static void draw_tick(double right, double y, int thickness) {
  const Point start{right - 30, y - 1}, corner{right - 20, y + 9}, end{right - 2, y - 11};
  const double over = thickness / 4.0;  // by which each stroke is longer, so that they meet
  draw::line(start.x - over, start.y - over, corner.x + over, corner.y + over, thickness);
  draw::line(corner.x - over, corner.y + over, end.x + over, end.y - over, thickness);
}

static void draw_dash(double right, double y, int thickness) {
  const double over = thickness / 4.0;
  draw::line(right - 24 - over, y, right - 4 + over, y, thickness);
}

// A tick for what was earned, else a dash, with an outline.
static void draw_mark(double right, double y, bool earned) {
  const auto draw_strokes = earned ? draw_tick : draw_dash;
  award::fill(ink);
  draw_strokes(right, y, 11);
  award::fill(earned ? gold : white);
  draw_strokes(right, y, 6);
}

void obj_rank::draw_lines() const {
  for (std::size_t i = 0; i < lines_.size() && age >= line_comes(i); ++i) {
    const Line& line = lines_[i];
    const double y = first_line_y + 35.0 * i;
    const Colour colour = line.earned ? gold : white;
    const double still_to_slide = 30 * (1 - award::share(age, line_comes(i), 5));  // pixels, to the left
    award::write(lang_get_font("smallfont"), draw::Align::left, text_left + still_to_slide, y, line.name, colour, 2);
    if (line.value.empty()) draw_mark(text_right, y, line.earned);
    else award::write(global.combofont.get(), draw::Align::right, text_right, y, line.value, colour);
  }
}

static constexpr double toppin_x(int which) { return first_toppin_x + 80 * which; }
static double toppin_landed(int age, int which) { return award::share(age, obj_rank::toppin_comes(which), 14); }

// A freed toppin hops onto the band. One that is still captive appears as a shadow.
static void draw_toppin(int age, int which, bool freed) {
  const double landed = toppin_landed(age, which);
  if (!freed) {
    draw::sprite(toppin_picture(which), 0, toppin_x(which), toppins_y,
                 {.alpha = landed, .effect = draw::flat({74, 62, 100})});
    return;
  }
  const double hop = std::sin(landed * std::numbers::pi) * 40;
  draw::sprite(toppin_picture(which, landed < 1), age * 0.25 + which, toppin_x(which), toppins_y - hop);
}

// The money for a toppin, below it
static void draw_pay(int age, int which) {
  const double x = toppin_x(which) - 22, scale = 1.2 - 0.2 * toppin_landed(age, which);
  award::write(global.smallnumber_fnt.get(), draw::Align::right, x, new_money_y, "+");
  award::write(global.moneyfont.get(), draw::Align::left, x, new_money_y, money_text(dollars_a_toppin), white, scale);
}

void obj_rank::draw_toppins() const {
  if (result.boss || age < band_comes + band_rises_for) return;
  int money = money_before_;
  for (int i = 0; i < toppins_there_ && age >= toppin_comes(i); ++i) {
    draw_toppin(age, i, result.toppins[i]);
    const bool is_paid = result.toppins[i] && result.newtoppin[i];  // only the first time that it is freed
    if (!is_paid) continue;
    draw_pay(age, i);
    money += dollars_a_toppin;
  }
  draw::sprite(spr_pigtotal, 0, pig_x, money_y);
  award::write(global.moneyfont.get(), draw::Align::right, money_right, money_y, money_text(money));
}
