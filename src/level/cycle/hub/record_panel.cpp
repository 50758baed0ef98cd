// The panel above a level's gate, with the best that the player has done in that level.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/lap_marks.h"
#include "level/cycle/hub/gates.h"
#include "sprites.h"

static void draw_panel(double middle, double top, double alpha) {
  constexpr double width = 192, height = 112, frame = 4;
  draw::pen = {.colour = {20, 12, 32}, .alpha = alpha * 0.75};
  draw::rectangle(middle - width / 2 + frame / 2, top + frame / 2, width - frame, height - frame);
  draw::pen = {.colour = {200, 132, 74}, .alpha = alpha};
  draw::outline(middle - width / 2, top, width, height, frame);
}

static void draw_letter_and_badge(const LevelRecord& record, double middle, double y, double alpha) {
  constexpr double from_letter_to_badge = 62;
  if (record.rank != no_rank)
    draw::sprite(spr_ranks_hudfill, record.rank, middle, y + Wave(-2, 2, 2, 0), {.alpha = alpha});
  if (record.lap_badge)
    draw::sprite(lap_badge(), record.lap_badge - 1, middle + from_letter_to_badge, y, {.alpha = alpha});
}

static void draw_toppin_heads(const Toppins& freed, double middle, double y, double alpha) {
  constexpr double apart = 34;
  for (int i = 0; i < 5; ++i) {
    const draw::Effect freed_or_dark = freed[i] ? draw::Effect{} : draw::flat({84, 70, 112});
    draw::sprite(spr_startgate_toppinheads, i, middle + (i - 2) * apart, y, {.alpha = alpha, .effect = freed_or_dark});
  }
}

// An eye for each secret, which is open if the secret is found.
static void draw_secret_eyes(int found, double middle, double y, double alpha) {
  constexpr double apart = 30;
  for (int i = 0; i < secrets_in_level; ++i)
    draw::sprite(spr_startgate_secreteye, i < found, middle + (i - 1) * apart, y, {.alpha = alpha});
}

static void draw_best_score(const std::string& score, double middle, double y, double alpha) {
  constexpr double widest = 176;
  draw::pen = {.alpha = alpha, .font = global.collectfont.get(), .align_x = draw::Align::centre,
               .align_y = draw::Align::middle};
  const double fits_by = std::min(1.0, widest / draw::text_width(score));  // shrinks long scores
  draw::text(middle, y, score, fits_by);
}

void obj_startgate::draw_record(double alpha) const {
  // Pixels from the top of the gate up to the top of the panel, and to the middle of each of its rows
  constexpr double panel = 172, secrets = 150, toppins = 118, score = 84, letter = 40;
  const double top = box().top - record_up;
  draw_panel(x, top - panel, alpha);
  draw_letter_and_badge(record, x, top - letter, alpha);
  draw_toppin_heads(record.toppins, x, top - toppins, alpha);
  const bool is_made_of_secrets = level == "secretworld";
  if (!is_made_of_secrets) draw_secret_eyes(record.secrets, x, top - secrets, alpha);
  draw_best_score(score_text, x, top - score, alpha);
}
