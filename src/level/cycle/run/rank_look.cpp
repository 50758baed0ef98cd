// How the rank screen looks: a sheet with the chef, his letter and the score, in front of the backdrop.

#include <numbers>

#include "frame/languages.h"
#include "frame/screen_fit.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/touch.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/rank_drawing.h"
#include "level/cycle/run/rank_screen.h"
#include "player/core/player.h"
#include "presentation/hud/icon_text.h"
#include "presentation/palette.h"
#include "sprites.h"

static constexpr Colour ink{36, 26, 56}, gold{255, 228, 92};

// The band behind the toppins, which rises from below.
static void draw_band(int age, const ScreenFit& fit) {
  constexpr double height = 110;
  const double risen = how_far(age, obj_rank::band_comes, obj_rank::band_risen - obj_rank::band_comes);
  const double top = screen_height - height * risen;
  draw::pen = {.colour = ink, .alpha = 0.85};
  draw::rectangle(0, fit.get_fit_y(top), draw::width(), draw::height());
}

// The distance by which a blow has moved the sheet in this frame: up to `reach` pixels to any side.
static Point jolt(int age, double reach) {
  return {reach * (2 * scattered(age, Scatter::x) - 1), reach * (2 * scattered(age, Scatter::y) - 1)};
}

void obj_rank::draw_screen() {
  if (alarms[goes_home].running()) return draw::clear(black);  // the hub appears out of black
  fill_sheet();
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  draw_backdrop();
  if (age >= letter_lands) draw_weather();
  if (!result.boss && age >= band_comes) draw_band(age, fit);

  // The landing letter shakes the sheet and lights up the screen, less and less for 20 frames.
  const double blow = age < letter_lands ? 0 : 1 - how_far(age, letter_lands, 20);
  const Point moved = jolt(age, 10 * blow);
  draw::picture(sheet, std::round(fit.get_fit_x(moved.x)), std::round(fit.get_fit_y(moved.y)),
                {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale});
  const double white_at_start = 1 - how_far(age, 0, 20);
  draw::cover_screen(white, std::max(white_at_start, blow / 2));
}

void obj_rank::fill_sheet() {
  if (!sheet) sheet = draw::Picture(screen_width, screen_height);
  draw::Into into(sheet);
  draw::clear({0, 0, 0, 0});
  draw_chef();
  if (age >= score_comes) draw_score();
  draw_lines();
  if (age >= letter_comes) draw_letter();
  if (!result.boss && age >= band_risen) draw_toppins();
  if (age >= all_shown && (age - all_shown) % 60 < 45) draw_go_on();  // blinks
}

// ---- The chef and his letter -------------------------------------------------------------------

// What the chef shows and reads with each letter, from D to P
static constexpr struct {
  const char* words;  // their key in the language file
  Sprite pose;
} verdicts[] = {{"rank_d", spr_rank_pose_d}, {"rank_c", spr_rank_pose_c}, {"rank_b", spr_rank_pose_b},
                {"rank_a", spr_rank_pose_a}, {"rank_s", spr_rank_pose_s}, {"rank_p", spr_rank_pose_p}};

// The chef bites his nails until the letter lands.
void obj_rank::draw_chef() const {
  constexpr Point place{230, 235};
  const auto* player = first<obj_player1>();
  const bool waits = age < letter_lands;
  const Sprite pose = waits ? spr_rank_pose_waiting : verdicts[result.rank].pose;
  const double squash = waits ? 0 : 0.15 * (1 - how_far(age, letter_lands, 10));
  constexpr double middle_to_feet = 160;  // a squashed chef stays on the ground
  draw::sprite(in_his_looks(pose), age * 0.25, place.x, place.y + middle_to_feet * squash,
               {.scale_x = 1 + squash, .scale_y = 1 - squash, .effect = player ? clothes_of(*player) : draw::Effect{}});
}

void obj_rank::draw_letter() const {
  constexpr Point place{690, 120}, verdict{230, 412};
  const double scale = 3 - 2 * how_far(age, letter_comes, letter_lands - letter_comes);  // comes from in front
  const double full_sway = how_far(age, letter_lands, 30);             // sways only once it has landed
  const double sway = std::sin(age * 0.06) * result.rank * full_sway;  // degrees: the better the letter, the more
  const double alpha = how_far(age, letter_comes - 1, 4);
  draw::sprite(spr_rank_letter, result.rank, place.x, place.y,
               {.scale_x = scale, .scale_y = scale, .angle = sway, .alpha = alpha});
  if (age >= letter_lands)
    write_line(lang_get_font("smallfont"), draw::Align::centre, verdict.x, verdict.y,
               lang_get_value(verdicts[result.rank].words), white, 2);
}

// ---- The score and the lines below it ----------------------------------------------------------

static constexpr double text_left = 520, text_right = 900;

void obj_rank::draw_score() const {
  constexpr double panel_left = 500, panel_top = 214, panel_width = 420;
  const double panel_height = result.boss ? 146 : 212;
  draw::pen = {.colour = ink, .alpha = 0.7};
  draw::rectangle(panel_left, panel_top, panel_width, panel_height);
  if (result.boss)
    return write_line(lang_get_font("bigfont"), draw::Align::centre, panel_left + panel_width / 2, panel_top + 32,
                      lang_get_value("rank_beaten"));

  constexpr double score_y = 240, new_best_y = 268;
  const double counted = how_far(age, score_comes, score_counted - score_comes);
  write_line(lang_get_font("bigfont"), draw::Align::left, text_left, score_y, lang_get_value("rank_score"));
  write_line(lang_get_font("bigfont"), draw::Align::right, text_right, score_y,
             concat(std::floor(result.score * counted)), gold);
  if (age >= score_counted && result.score > result.best_before)
    write_line(lang_get_font("smallfont"), draw::Align::right, text_right, new_best_y, lang_get_value("rank_best"),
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
  draw::pen = {.colour = ink};
  draw_strokes(right, y, 11);
  draw::pen = {.colour = earned ? gold : white};
  draw_strokes(right, y, 6);
}

void obj_rank::draw_lines() const {
  constexpr double first_y = 300, apart = 35;
  for (std::size_t i = 0; i < lines.size() && age >= line_comes(i); ++i) {
    const Line& line = lines[i];
    const double y = first_y + apart * i;
    const Colour colour = line.earned ? gold : white;
    const double still_to_slide = 30 * (1 - how_far(age, line_comes(i), 5));  // pixels, to the left
    write_line(lang_get_font("smallfont"), draw::Align::left, text_left + still_to_slide, y, line.name, colour, 2);
    if (line.value.empty()) draw_mark(text_right, y, line.earned);
    else write_line(global.combofont.get(), draw::Align::right, text_right, y, line.value, colour);
  }
}

// ---- The toppins and their money ---------------------------------------------------------------

static constexpr double x_of_toppin(int which) { return 90 + 80 * which; }
// How much of its way onto the band a toppin has done, 0 to 1.
static double arrival_of_toppin(int age, int which) { return how_far(age, obj_rank::toppin_comes(which), 14); }

// A freed toppin hops onto the band. One that is still captive appears as a shadow.
static void draw_toppin(int age, int which, bool freed) {
  constexpr double feet_y = 465;
  const double x = x_of_toppin(which), arrival = arrival_of_toppin(age, which);
  const draw::Look shadow{.alpha = arrival, .effect = draw::flat({74, 62, 100})};
  if (!freed) return draw::sprite(toppin_picture(which), 0, x, feet_y, shadow);
  const double hop = std::sin(arrival * std::numbers::pi) * 40;
  draw::sprite(toppin_picture(which, arrival < 1), age * 0.25 + which, x, feet_y - hop);
}

// The money for a toppin, below it
static void draw_pay(int age, int which) {
  constexpr double y = 524;
  const double x = x_of_toppin(which) - 22, scale = 1.2 - 0.2 * arrival_of_toppin(age, which);
  write_line(global.smallnumber_fnt.get(), draw::Align::right, x, y, "+");
  write_line(global.moneyfont.get(), draw::Align::left, x, y, money_text(dollars_a_toppin), white, scale);
}

void obj_rank::draw_toppins() const {
  int money = money_before;
  for (int i = 0; i < toppins_there && age >= toppin_comes(i); ++i) {
    draw_toppin(age, i, result.toppins[i]);
    const bool is_paid = result.toppins[i] && global.newtoppin[i];  // only the first time that it is freed
    if (!is_paid) continue;
    draw_pay(age, i);
    money += dollars_a_toppin;
  }
  constexpr double pig_x = 600, money_right = 720, money_y = 485;
  draw::sprite(spr_pigtotal, 0, pig_x, money_y);
  write_line(global.moneyfont.get(), draw::Align::right, money_right, money_y, money_text(money));
}

// ---- The key that leads on ---------------------------------------------------------------------

void obj_rank::draw_go_on() const {
  constexpr Point right_end{930, 515};
  draw::pen = {.font = lang_get_font("creditsfont")};
  const auto* touch = first<obj_touch>();
  const bool by_finger = touch && touch->fingers_play;  // of the touch controls, only the pause button is not hidden
  const IconText go_on = scr_compile_icon_text(lang_get_value(by_finger ? "rank_continue_touch" : "rank_continue"));
  const Point size = scr_text_arr_size(go_on);
  scr_draw_text_arr(right_end.x - size.x, right_end.y - size.y / 2, go_on);
}
