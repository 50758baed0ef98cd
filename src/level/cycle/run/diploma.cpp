/*
 * Runs the diploma as a show timed by one counter, `age`: the paper drops, its lines appear, the
 * letter is stamped, granny speaks and a coin may fall. `step` advances the counter, plays the
 * sounds and reads the keys, and the drawing derives each position from the same counter. The
 * first key press jumps to the end of the show, and the next one starts the closing white, after
 * which the end fade is told where to go.
 */
#include "level/cycle/run/diploma.h"

#include "frame/languages.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/award.h"
#include "level/cycle/run/endlevelfade.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_diploma)

// When each part comes, in frames, once all is white
namespace diploma {
// The values up to `all` are ages and must stay in order. `leaves` is a length, counted by
// `leaves_`.
constexpr int comes = 20, drops = 65, lands = 77, text = 95, letter = 165, stamped = 175, word = 195, coin = 215,
              all = 245, leaves = 12;
}

int diploma_rank(int seconds, int toppins) {
  constexpr int limits[] = {480, 300, 180, 120, 90};  // for C, B, A, S and P
  int rank = 0;
  // Each limit that is met adds one, the limit itself included. 170 seconds meet 480, 300 and 180,
  // which gives 3. 90 seconds meet all five, but with four toppins the result is held at 4.
  for (int limit : limits) rank += seconds <= limit;
  return toppins == 5 ? rank : std::min(rank, 4);
}

void obj_diploma::create() {
  draw::pen.font = lang_get_font("creditsfont");
  go_on_ = scr_compile_icon_text(lang_get_value("rank_continue"));
}

void obj_diploma::step() {
  ++age;
  if (leaves_ > 0) {
    // The press sets the counter to 1, so this comes eleven steps later. The test for equality
    // lets it happen once, and the return below keeps further presses out.
    if (++leaves_ == diploma::leaves)
      for (auto& fade : all<obj_endlevelfade>()) fade.go_without_rank(room_named("tower_entrancehall"), 1);
    return;
  }
  make_sounds();
  const auto* player = first<obj_player1>();
  if (!player || !(player->key_jump || player->key_start) || age < diploma::comes) return;
  sound_event_one_shot("event:/sfx/ui/select");
  // A jump skips the sounds in between, because they wait for an exact age: a press at 100 leaves
  // out the stamp of 175.
  if (age < diploma::all) age = diploma::all;
  else leaves_ = 1;
}

void obj_diploma::make_sounds() const {
  auto at = [this](int frame, const char* event) {
    if (age == frame) sound_event_one_shot(event);
  };
  at(diploma::lands, "event:/sfx/ui/step");
  at(diploma::stamped, "event:/sfx/pep/groundpound");
  at(diploma::word, "event:/sfx/voice/pizzagranny");
  if (coin) at(diploma::coin, "event:/sfx/misc/kashing");
}

void obj_diploma::draw_screen() {
  if (age < diploma::comes) return;
  // Made when first needed, then kept and cleared anew for each frame.
  if (!sheet_) sheet_ = draw::Picture(960, 540);
  {
    draw::Into into(sheet_);
    draw::clear({0, 0, 0, 0});
    draw::sprite(spr_diploma_board, 0, 0, 0);
    draw_paper();
    draw_granny();
    draw::pen = {.font = lang_get_font("creditsfont")};
    const Point size = scr_text_arr_size(go_on_);
    // Blinks: shown for 45 frames of every 60, so from 245 to 289, then hidden until 305.
    if (age >= diploma::all && (age - diploma::all) % 60 < 45)
      scr_draw_text_arr(908 - size.x, 508 - size.y / 2, go_on_);
  }
  ScreenFit fit = calc_fit();
  fit.fit_integer();
  // These two fills cover the real screen, since the fitted sheet may leave margins. The second
  // begins at the sheet's height 500.
  award::fill({46, 74, 70});
  draw::rectangle(0, 0, draw::width(), draw::height());
  award::fill({138, 82, 48});
  draw::rectangle(0, fit.get_fit_y(500), draw::width(), draw::height());
  // The stamp shakes the sheet by 8, fading to 0 within 16 frames. At 183 it is 4, and the sign
  // changes every two frames.
  const double jolt = age < diploma::stamped ? 0 : 8 * (1 - award::share(age, diploma::stamped, 16));
  draw::picture(sheet_, std::round(fit.get_fit_x(0)), std::round(fit.get_fit_y(age % 4 < 2 ? jolt : -jolt)),
                {.scale_x = fit.fit_scale, .scale_y = fit.fit_scale});
  // One white serves both ends: it clears from 20 to 32, and returns once `leaves_` counts. The
  // larger value wins.
  award::fill(white, std::max(1 - award::share(age, diploma::comes, 12), award::share(leaves_, 0, diploma::leaves)));
  draw::rectangle(0, 0, draw::width(), draw::height());
}

void obj_diploma::draw_paper() const {
  constexpr Colour brown{92, 52, 40};
  constexpr double x = 640;
  const double dropped = award::share(age, diploma::drops, diploma::lands - diploma::drops);
  // Squaring makes the paper speed up like something that falls. It starts at -255, is at -135
  // halfway, and rests at 225.
  draw::sprite(spr_diploma, 0, x, 225 - 480 * (1 - dropped * dropped));
  const draw::Font* hand = lang_get_font("tutorialfont");
  if (age >= diploma::text)
    award::write(hand, draw::Align::centre, x, 172, lang_get_value_newline("diploma_text"), brown);
  if (age >= diploma::text + 20) {
    award::write(hand, draw::Align::left, 430, 232, lang_get_value("diploma_time"), brown);
    // The extra 0 keeps two digits for the seconds: 3 minutes and 7 seconds read 3:07.
    award::write(global.combofont.get(), draw::Align::right, 850, 232,
                 concat(result.minutes, result.seconds < 10 ? ":0" : ":", result.seconds));
  }
  if (age >= diploma::text + 40) {
    award::write(hand, draw::Align::left, 430, 280, lang_get_value("diploma_friends"), brown);
    // A toppin left behind keeps its place in the row, as a flat shape in one colour.
    for (int i = 0; i < 5; ++i)
      draw::sprite(toppin_picture(i, result.toppins[i]), age * 0.25 + i, 622 + i * 47, 268,
                   {.effect = result.toppins[i] ? draw::Effect{} : draw::flat({200, 180, 140})});
  }
  if (coin && age >= diploma::coin) {
    const double landed = award::share(age, diploma::coin, 12);
    award::write(hand, draw::Align::centre, x + 50, 348, lang_get_value("diploma_coin"), brown);
    draw::sprite(spr_pigtotal_coin, age * 0.25, x + 16, 381 - 60 * (1 - landed), {.scale_x = 2, .scale_y = 2});
    award::write(global.moneyfont.get(), draw::Align::left, x + 44, 381, money_text(school_pays));
  }
  if (age < diploma::letter) return;
  // Shrinks from 3 to 0.8 within ten frames, through 1.9 at 170, so that it seems to hit the paper
  // at the stamp's sound.
  const double scale = 3 - 2.2 * award::share(age, diploma::letter, diploma::stamped - diploma::letter);
  draw::sprite(spr_rank_letter, result.rank, 866, 368, {.scale_x = scale, .scale_y = scale, .angle = 12});
}

void obj_diploma::draw_granny() const {
  // She moves from 195 until 305, and otherwise holds her first picture.
  draw::sprite(spr_diploma_granny, age >= diploma::word && age < diploma::all + 60 ? age * 0.25 : 0, 165, 340);
  if (age < diploma::word) return;
  // The rank is an index into the letters, and the letter completes the key of her line.
  const std::string word = lang_get_value("diploma_" + std::string(1, rank_letters[result.rank]));
  draw::sprite(spr_tutorialbubble, 0, 32, 436, {.tint = {255, 244, 216}});
  draw::sprite(spr_tutorialbubble, 1, 32, 436);
  award::write(lang_get_font("smallfont"), draw::Align::centre, 480, 472, word, {232, 74, 58}, 2);
}
