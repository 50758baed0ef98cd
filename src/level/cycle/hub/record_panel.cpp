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

void obj_startgate::draw_record(double alpha) const {
  // Pixels from the top of the gate up to the top of the panel, and to the middle of each of its rows
  constexpr double panel = 172, secrets = 150, toppins = 118, score = 84, rank = 40;
  const double top = box().top - record_up;
  draw_panel(x, top - panel, alpha);

  constexpr double from_rank_to_badge = 62;
  if (record.rank != no_rank)
    draw::sprite(spr_ranks_hudfill, record.rank, x, top - rank + Wave(-2, 2, 2, 0), {.alpha = alpha});
  if (record.lap_badge)
    draw::sprite(lap_badge(), record.lap_badge - 1, x + from_rank_to_badge, top - rank, {.alpha = alpha});

  constexpr double from_toppin_to_toppin = 34;
  for (int i = 0; i < 5; ++i) {
    const draw::Effect freed_or_dark = record.toppins[i] ? draw::Effect{} : draw::flat({84, 70, 112});
    draw::sprite(spr_startgate_toppinheads, i, x + (i - 2) * from_toppin_to_toppin, top - toppins,
                 {.alpha = alpha, .effect = freed_or_dark});
  }
  constexpr double from_eye_to_eye = 30;
  const int eyes = level == "secretworld" ? 0 : secrets_in_level;  // that level is made of secrets
  for (int i = 0; i < eyes; ++i)
    draw::sprite(spr_startgate_secreteye, i < record.secrets, x + (i - 1) * from_eye_to_eye, top - secrets,
                 {.alpha = alpha});
  draw::pen = {.alpha = alpha, .font = global.collectfont.get(), .align_x = draw::Align::centre,
               .align_y = draw::Align::middle};
  constexpr double widest_score = 176;
  const double fits_by = std::min(1.0, widest_score / draw::text_width(score_text));  // shrinks long scores
  draw::text(x, top - score, score_text, fits_by);
}
