/*
 * Judges a save, then presents the result through a chain of states. create calls judge at once,
 * which works out the verdict, stores it and prepares the totals, so the ceremony only reads them.
 * A step runs one state; the states share introbuffer and fade, so each has to leave both as the
 * next one needs them. draw_screen builds the picture from the same fields.
 */
#include "story/films/judgement.h"

#include <algorithm>
#include <cstdio>
#include <optional>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "level/cycle/hub/money.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "sprites.h"
#include "story/films/film.h"

DEFINE_KIND(obj_endingrank)

static constexpr const char *quick = "quick", *holyshit = "holyshit", *unjudged = "none";

// The order is that of the frames of spr_endingrank_bg.
static const struct Verdict {
  // Also the word that the save keeps: after a renaming, judge would take saves with the old word
  // for unjudged.
  const char* name;
  Sprite picture;
  std::optional<int> from = {};  // per cent. Unset: only a short play time can give it
} verdicts[] = {
    {.name = "yousuck", .picture = spr_endingrank_yousuck, .from = 0},
    {.name = "confused", .picture = spr_endingrank_confused, .from = 50},
    {.name = quick, .picture = spr_endingrank_quick},
    {.name = "officer", .picture = spr_endingrank_officer, .from = 61},
    {.name = "nojudgement", .picture = spr_endingrank_nojudgement, .from = 72},
    {.name = "notbad", .picture = spr_endingrank_notbad, .from = 83},
    {.name = "wow", .picture = spr_endingrank_wow, .from = 95},
    {.name = holyshit, .picture = spr_endingrank_holyshit},
};

static const Verdict* find_verdict(std::string_view name) {
  return std::ranges::find(verdicts, name, &Verdict::name);  // the list's end if there is none
}

std::string judgement_of(int percentage, double minutes, const std::string& before) {
  constexpr int hour = 60, nearly_all = 95;  // minutes, per cent
  // This verdict stays for good, whatever the percentage is later.
  if (before == holyshit) return holyshit;
  // Must stand before the test for quick: a first finish of 97 per cent in 100 minutes fits both.
  if (before == unjudged && minutes < 4 * hour && percentage >= nearly_all) return holyshit;
  if (before == unjudged && minutes < 2 * hour) return quick;
  const char* name = verdicts[0].name;
  // The last match wins, so the thresholds must rise down the list: 75 passes 0, 50, 61 and 72 and
  // ends at nojudgement.
  for (const Verdict& verdict : verdicts)
    if (verdict.from && percentage >= *verdict.from) name = verdict.name;
  return name;
}

// ---- The judgement, saved before it is shown ---------------------------------------------------

static std::string play_time() {
  // The limit of 59999 minutes prints as 999:59, so the hours stay within three digits.
  const int minutes = static_cast<int>(std::clamp(global.file_minutes, 0.0, 59'999.0));
  const double seconds = std::floor(std::clamp(global.file_seconds, 0.0, 59.99) * 100) / 100;  // cut, not rounded
  char text[32];
  std::snprintf(text, sizeof text, "%02d:%02d:%05.2f", minutes / 60, minutes % 60, seconds);
  return text;
}

static std::string total(double value) {
  // Clamped before the cast, as a double beyond the integer's range would be undefined behaviour.
  // A negative total shows as 0.
  return std::to_string(static_cast<long long>(std::clamp(value, 0.0, 999'999'999.0)));
}

void obj_endingrank::create() {
  sprite = spr_finaljudgement;
  frame_speed = 0.35;
  sound_event_instance_play(music.event);
  sound_event_instance_stop(music_of_room());
  alarms[silence] = 1;
  judge();
}

void obj_endingrank::alarm(int) { stop_music(); }

static double total_score(const Ini& save) {
  double score = save.number("Highscore", "exit");
  for (const char* level : tower_levels) score += std::max(save.number("Highscore", level), 0.0);
  for (int floor = 1; floor <= 5; ++floor) score += save.number("Highscore", section_of_floor(floor));
  return score;
}

static std::array<std::string, 4> totals_of(const Ini& save) {
  return {lang_get_value("rank_totaltime") + play_time(),
          lang_get_value("rank_totaldamage") + total(save.number("Game", "damage")),
          lang_get_value("rank_totalscore") + total(total_score(save)),
          lang_get_value("rank_totalenemies") + total(save.number("Game", "enemies"))};
}

void obj_endingrank::judge() {
  // A reference: the changes below have to land in the save system's own data before
  // gamesave_async_save is called.
  Ini& save = savesystem().ini_str;
  percentage = get_percentage(save) + count_finished_challenges(save);
  std::string before = save.text("Game", "finalrank", unjudged);
  // An unknown word counts as no judgement, which opens the two verdicts for a first finish again.
  if (find_verdict(before) == std::end(verdicts)) before = unjudged;
  const std::string judgement = judgement_of(percentage, global.file_minutes, before);
  // judgement_of returns only names from the list, so the search succeeds and the distance is a
  // valid index.
  bg_index = static_cast<int>(find_verdict(judgement) - verdicts);
  save.set("Game", "finalrank", judgement);
  const bool slime_lives = !save.flag("Game", "zurazi");
  if (slime_lives) save.set("Game", "finalzurazi", 1);  // it shows beside the save on the title
  gamesave_async_save();
  text = totals_of(save);
}

// ---- The ceremony ------------------------------------------------------------------------------

void obj_endingrank::step() {
  ++bg_x;
  --bg_y;
  scr_menu_getinput(*this);
  if (brown) brownfade = Approach(brownfade, 1, 0.06);
  switch (state) {
    case ponders: return ponder();
    case darkens: return darken();
    case counts: return count_up();
    case reveals: return reveal();
    case adds_up: return add_up();
    case waits: return wait_for_a_press();
    case leaves: return leave();
  }
}

void obj_endingrank::ponder() {
  fade = Approach(fade, 0, 0.1);
  if (!still_waits(introbuffer)) state = darkens;
}

void obj_endingrank::darken() {
  constexpr double black_for_a_while = 1.5;  // it is black from 1 on: for 50 frames
  fade = Approach(fade, black_for_a_while, 0.01);
  if (!reached(fade, black_for_a_while)) return;
  state = counts;
  // Back from 1.5, so that reveal clears the black in 10 frames and not in 15.
  fade = 1;
  introbuffer = 180;  // for the suspense after the count
}

// Counts on, faster the more is left, with a tick for each whole number.
void obj_endingrank::raise_number() {
  const int before = static_cast<int>(percvisual);
  const double left = percentage - percvisual;
  // With 95 left the step is 0.08 times 10, or 0.8; with less than 10 left, 0.08 is raised to 0.1.
  // Approach stops at the target, which ends the count.
  percvisual = Approach(percvisual, percentage, std::max(0.08 * (1 + std::floor(left / 10)), 0.1));
  if (static_cast<int>(percvisual) == before) return;
  constexpr double an_octave_higher = 101;  // per cent at which the tick has risen so far
  sound_event_instance_set_parameter(snd.event, "state", percvisual / an_octave_higher);
  sound_event_instance_play(snd.event);
}

static constexpr int until_totals = 400, until_next_total = 40;  // frames

void obj_endingrank::count_up() {
  // The wait begins to run only when the count is complete; at 0 per cent that is at once.
  if (percvisual < percentage) return raise_number();
  if (still_waits(introbuffer)) return;
  sound_event_instance_stop(snd.event);
  sound_event_instance_set_parameter(music.event, "state", 1);
  // Changes the picture while the screen is still black; reveal uncovers it.
  show(verdicts[bg_index].picture);
  introbuffer = until_totals;
  state = reveals;
}

void obj_endingrank::reveal() {
  fade = Approach(fade, 0, 0.1);
  if (still_waits(introbuffer)) return;
  state = adds_up;
  brown = true;
  introbuffer = until_next_total;
}

void obj_endingrank::add_up() {
  if (still_waits(introbuffer)) return;
  introbuffer = until_next_total;
  // After the fourth total one more wait passes before a press counts.
  if (text_pos < std::ssize(text)) ++text_pos;
  else state = waits;
}

void obj_endingrank::wait_for_a_press() {
  fade = Approach(fade, 0, 0.1);
  // The states before this one do not look at the keys, so a press cannot cut them short.
  if (key_jump || key_start) state = leaves;
}

void obj_endingrank::leave() {
  constexpr double black_for_a_while = 1.4;  // it is black from 1 on: for 40 frames
  fade = Approach(fade, black_for_a_while, 0.01);
  if (!reached(fade, black_for_a_while)) return;
  park_players();
  scr_room_goto(room_named("Realtitlescreen"));
}

// ---- The picture -------------------------------------------------------------------------------

void obj_endingrank::draw_screen() {
  const double left = (draw::width() - screen_width) / 2.0, top = (draw::height() - screen_height) / 2.0;
  draw_verdict(left, top, {});
  // The same picture again in flat brown, at 0.6 at the most, so that the first one shows through.
  if (brown) draw_verdict(left, top, {.alpha = brownfade * 0.6, .effect = draw::flat(Colour{96, 56, 24})});
  draw_totals();
  draw::cover_screen(black, fade);
  // Comes after the cover, or the black would hide the number.
  if (state == counts) draw_percentage();
  if (state == ponders || state == darkens) hide_margins();
}

// Draws the inspector over drifting tiles that fill the screen.
void obj_endingrank::draw_verdict(double left, double top, const draw::Look& look) const {
  // The width serves both directions, so the tile has to be square. Starting a whole tile before
  // the remainder keeps the left and top edges filled, also when the drift is negative, as bg_y
  // is.
  const int size = spr_endingrank_bg->width;
  for (double at_x = std::fmod(bg_x, size) - size; at_x < draw::width(); at_x += size)
    for (double at_y = std::fmod(bg_y, size) - size; at_y < draw::height(); at_y += size)
      draw::sprite(spr_endingrank_bg, bg_index, at_x, at_y, look);
  draw::sprite(sprite, frame, left, top, look);
}

void obj_endingrank::draw_totals() const {
  draw::pen = {.font = lang_get_font("bigfont")};
  for (int i = 0; i < text_pos; ++i) draw::text(48, 48 + 32 * i, text[i]);
}

void obj_endingrank::draw_percentage() const {
  const double x = draw::width() / 2.0 - 17, y = draw::height() / 2.0;
  draw::pen = {.font = global.combofont.get(), .align_x = draw::Align::centre};
  draw::sprite(spr_towerstatusmenu, 0, x, y);
  // Cut as in raise_number, so the number changes together with the tick.
  draw::text(x + 8, y + 10, std::to_string(static_cast<int>(percvisual)));
}
