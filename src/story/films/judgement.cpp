#include "story/films/judgement.h"

#include <algorithm>
#include <cstdio>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "level/cycle/levels.h"
#include "player/core/player.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_endingrank)

static constexpr int for_a_line = 40, suspense = 180;  // frames

static const struct Verdict {
  const char* name;
  Sprite picture;
  int from;  // per cent
} verdicts[] = {{"yousuck", spr_endingrank_yousuck, 0},          {"confused", spr_endingrank_confused, 50},
                {"quick", spr_endingrank_quick, -1},             {"officer", spr_endingrank_officer, 61},
                {"nojudgement", spr_endingrank_nojudgement, 72}, {"notbad", spr_endingrank_notbad, 83},
                {"wow", spr_endingrank_wow, 95},                 {"holyshit", spr_endingrank_holyshit, -1}};

std::string judgement_of(int percentage, double minutes, const std::string& before) {
  const std::string hurried = "quick", unheard_of = "holyshit";
  if (before == unheard_of) return unheard_of;
  if (before == "none" && minutes < 240 && percentage >= 95) return unheard_of;
  if (before == "none" && minutes < 120) return hurried;
  const char* name = verdicts[0].name;
  for (const Verdict& verdict : verdicts)
    if (verdict.from >= 0 && percentage >= verdict.from) name = verdict.name;
  return name;
}

// ---- What is written before anything is shown --------------------------------------------------

static std::string play_time() {
  const int minutes = static_cast<int>(std::clamp(global.file_minutes, 0.0, 59'999.0));
  const double seconds = std::floor(std::clamp(global.file_seconds, 0.0, 59.99) * 100) / 100;  // cut, not rounded
  char text[32];
  std::snprintf(text, sizeof text, "%02d:%02d:%05.2f", minutes / 60, minutes % 60, seconds);
  return text;
}

static std::string total(double value) {
  return std::to_string(static_cast<long long>(std::clamp(value, 0.0, 999'999'999.0)));
}

void obj_endingrank::create() {
  sprite = spr_finaljudgement;
  frame_speed = 0.1;
  draw::pen.font = global.creditsfont.get();
  prompt_ = scr_compile_icon_text(lang_get_value("menu_skip"));
  sound_event_instance_play(music_.event);
  stop_music();
  alarms[0] = 1;
  judge();
}

void obj_endingrank::alarm(int) { stop_music(); }

void obj_endingrank::judge() {
  Ini& save = savesystem().ini_str;
  double score = save.number("Highscore", "exit");
  for (const char* level : tower_levels) score += std::max(save.number("Highscore", level), 0.0);
  for (int floor = 1; floor <= 5; ++floor) score += save.number("Highscore", concat("w", floor, "radav"));

  percentage = get_percentage(save) + get_percentage(save, 1);
  std::string before = save.text("Game", "finalrank", "none");
  if (std::ranges::find(verdicts, before, &Verdict::name) == std::end(verdicts)) before = "none";
  judgement = judgement_of(percentage, global.file_minutes, before);
  bg_index_ = static_cast<int>(std::ranges::find(verdicts, judgement, &Verdict::name) - verdicts);
  save.set("Game", "finalrank", judgement);
  if (!save.flag("Game", "zurazi")) save.set("Game", "finalzurazi", 1);  // he has never hurt the kind one
  gamesave_async_save();

  text_ = {lang_get_value("rank_totaltime") + play_time(),
           lang_get_value("rank_totaldamage") + total(save.number("Game", "damage")),
           lang_get_value("rank_totalscore") + total(score),
           lang_get_value("rank_totalenemies") + total(save.number("Game", "enemies"))};
}

// ---- The ceremony ------------------------------------------------------------------------------

void obj_endingrank::step() {
  ++bg_x_;
  --bg_y_;
  scr_menu_getinput(*this);
  if (brown_) brownfade_ = Approach(brownfade_, 1, 0.06);
  switch (state) {
    case ponders:
      fade = Approach(fade, 0, 0.1);
      if (!held()) state = darkens;
      return;
    case darkens:
      fade = Approach(fade, 1.5, 0.01);
      if (!reached(fade, 1.5)) return;
      state = counts;
      fade = 1;
      introbuffer_ = suspense;
      return;
    case counts: return count_up();
    case reveals:
      fade = Approach(fade, 0, 0.1);
      if (held()) return;
      state = adds_up;
      brown_ = true;
      introbuffer_ = for_a_line;
      return;
    case adds_up:
      move_hand();
      if (held()) return;
      introbuffer_ = for_a_line;
      if (lines_ < std::ssize(text_)) ++lines_;
      else state = waits;
      return;
    case waits:
      move_hand();
      fade = Approach(fade, 0, 0.1);
      if (key_jump || key_start) state = leaves;
      return;
    case leaves:
      fade = Approach(fade, 2, 0.01);
      if (!reached(fade, 1.4)) return;
      for (auto& player : all<obj_player>()) player.state = states::titlescreen;
      scr_room_goto(room_named("Realtitlescreen"));
  }
}

void obj_endingrank::count_up() {
  if (percvisual < percentage) {
    const int before = static_cast<int>(percvisual);
    const double left = percentage - percvisual;
    percvisual = Approach(percvisual, percentage, std::max(0.08 * (1 + std::floor(left / 10)), 0.1));
    if (static_cast<int>(percvisual) == before) return;
    sound_event_instance_set_parameter(snd_.event, "state", percvisual / 101);
    sound_event_instance_play(snd_.event);
    return;
  }
  if (held()) return;
  sound_event_instance_stop(snd_.event);
  sound_event_instance_set_parameter(music_.event, "state", 1);
  sprite = verdicts[bg_index_].picture;
  frame = 0;
  frame_speed = 0.045;
  introbuffer_ = 400;
  state = reveals;
}

// As much of it as he has put down
std::string obj_endingrank::written(int line) const {
  const std::string& text = text_[line];
  if (state != adds_up || line + 1 < lines_) return text;
  std::size_t end = text.size() - text.size() * introbuffer_ / for_a_line;
  while (end < text.size() && (text[end] & 0xc0) == 0x80) ++end;  // no half letter
  return text.substr(0, end);
}

void obj_endingrank::move_hand() {
  Point to{430, 330};  // it waits for something
  if (state == adds_up && lines_ > 0) {
    const draw::With with({.font = global.bigfont.get()});
    to = {52 + draw::text_width(written(lines_ - 1)), 38.0 + 32 * lines_};
  }
  hand_.x += (to.x - hand_.x) * 0.25;
  hand_.y += (to.y - hand_.y) * 0.25;
}

void obj_endingrank::draw_screen() {
  const double left = (draw::width() - 960) / 2.0, top = (draw::height() - 540) / 2.0;
  auto plate = [&](const draw::Look& look) {
    const int size = spr_endingrank_bg->width;
    for (double at_x = std::fmod(bg_x_, size) - size; at_x < draw::width(); at_x += size)
      for (double at_y = std::fmod(bg_y_, size) - size; at_y < draw::height(); at_y += size)
        draw::sprite(spr_endingrank_bg, bg_index_, at_x, at_y, look);
    draw::sprite(sprite, frame, left, top, look);
  };
  plate({});
  if (brown_) plate({.alpha = brownfade_ * 0.6, .effect = draw::flat(Colour{96, 56, 24})});

  draw::pen = {.font = global.bigfont.get()};
  for (int i = 0; i < lines_; ++i) draw::text(left + 48, top + 48 + 32 * i, written(i));
  if (lines_ > 0) {
    const int opens = state == adds_up ? 0 : 2;
    draw::sprite(spr_endingrank_hand, opens + std::fmod(frame_clock.ms() / (opens ? 400 : 80), 2), left + hand_.x,
                 top + hand_.y);
  }

  draw::pen = {.colour = black};
  if (left > 0)
    for (double band : {0.0, left + 960}) draw::rectangle(band, 0, left, draw::height());
  if (top > 0)
    for (double band : {0.0, top + 540}) draw::rectangle(0, band, draw::width(), top);
  if (state == waits) draw_film_prompt(prompt_);
  draw::pen = {.colour = black, .alpha = std::min(fade, 1.0)};
  draw::rectangle(0, 0, draw::width(), draw::height());
  draw::pen = {};

  if (state == counts) {
    const double drums = percvisual < percentage ? 0 : 2 + 12 * (1 - introbuffer_ / double{suspense});
    constexpr double size = 2;
    const double at_x = draw::width() / 2.0 + std::floor(Wave(-drums, drums, 0.17, 0)), at_y = draw::height() / 2.0;
    draw::sprite(spr_towerstatusmenu, 0, at_x, at_y, {.scale_x = size, .scale_y = size});
    draw::pen = {.font = global.combofont.get()};
    const std::string number = std::to_string(static_cast<int>(percvisual));
    draw::text(at_x - size * draw::text_width(number) / 2, at_y + size * 18, number, size);
    draw::pen = {};
  }
}
