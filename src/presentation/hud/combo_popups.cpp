// What the player gets for a combo: praise while it runs, and its points at its end.

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/popups.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_combotitle)
DEFINE_KIND(obj_comboend)

static constexpr int hits_a_badge = 80;

// Each title has two pictures, which alternate.
static void alternate(double& index) { index = std::fmod(index + 0.35, 2); }

static double picture_of(int title, double index) {
  const int titles = spr_comboend_title1->frames / 2;
  const int shown = title % titles;  // after the last title the first one comes again
  return 2 * shown + std::floor(index);
}

static double right_column() { return draw::width() - 128.0; }

// ---- Praise ------------------------------------------------------------------------------------

static constexpr int between_afterimages = 3;  // frames

void obj_combotitle::create() {
  persistent = true;
  depth = -100;
  sprite = in_his_looks(spr_comboend_title1);
  frame_speed = 0;
  constexpr double below_the_television = 290;
  x = right_column();
  y = below_the_television;
  alarms[ends] = 120;
  alarms[leaves_afterimage] = between_afterimages;
  sound_event_one_shot("event:/sfx/ui/comboup");
}

void obj_combotitle::alarm(int which) {
  if (which == ends) return destroy(*this);
  afterimages.push_back({.x = x, .y = y, .frame = frame, .alpha = 0.8});
  alarms[leaves_afterimage] = between_afterimages;
}

void obj_combotitle::step() {
  for (Afterimage& one : afterimages) one.alpha -= 0.15;
  std::erase_if(afterimages, [](const Afterimage& one) { return sunk_to(one.alpha, 0); });
  alternate(title_index);
  frame = picture_of(title, title_index);
  x = right_column();
}

static constexpr int badges_a_row = 3;
static constexpr double row_height = 24;  // pixels

static void draw_badges(double x, double y, int badges) {
  constexpr Point first{-65, -16}, next{60, -5}, next_row{6, row_height};  // pixels to the right, and down
  for (int i = 0; i < badges; ++i) {
    const int row = i / badges_a_row, column = i % badges_a_row;
    draw::sprite(spr_combovery, 0, x + first.x + next_row.x * row + next.x * column,
                 y + first.y + next_row.y * row + next.y * column);
  }
}

// Each 80 hits of the combo add a badge. The praise moves down with the last row of badges.
void obj_combotitle::draw_screen() {
  if (!hud_on()) return;
  constexpr int most_badges = 200;
  const int badges = std::clamp(global.combo / hits_a_badge, 0, most_badges);
  const int rows_above = (badges - 1) / badges_a_row;
  const double aside = 2 * rows_above, below = row_height * rows_above;
  for (const Afterimage& one : afterimages)
    draw::sprite(sprite, one.frame, one.x + aside, one.y + below, {.alpha = one.alpha});
  draw::sprite(sprite, frame, x + aside, y + below);
  draw_badges(x, y, badges);
}

// ---- What a combo was worth --------------------------------------------------------------------

void obj_comboend::create() {
  persistent = true;
  depth = -300;
  constexpr double in_place_of_the_bubble = 197;
  x = right_column();
  y = start_y = in_place_of_the_bubble;
  global.combodropped = true;
}

void obj_comboend::step() {
  if (room_facts().after_level) return destroy(*this);
  x = right_column();
  const bool next_combo_runs = global.combotime > 0 && global.combo > 0;
  if (next_combo_runs) y = Approach(y, start_y + 100, 10);  // makes room for its bubble
  alternate(title_index);
  if (wait_out(timer, 1)) pay();  // an icon in every second frame
}

void obj_comboend::pay() {
  if (comboscore > 0) {
    comboscore = std::max(comboscore - combominus, 0);
    // The last icon may carry more than was left. That does no harm: the score has the points already, and the number
    // on the screen is right again as soon as the icon has landed.
    create_collect(view.x + x, view.y + y, some_topping(), combominus);
  } else if (!alarms[leaves].running()) {
    alarms[leaves] = 50;
  }
}

void obj_comboend::draw_screen() {
  if (!hud_on()) return;
  constexpr double title_below = 30, points_below = 70;  // pixels
  constexpr Point badge{-65, 24};
  draw::sprite(spr_comboend, 0, x, y);
  const int title = combo / obj_combotitle::hits_a_title;
  draw::sprite(in_his_looks(spr_comboend_title1), picture_of(title, title_index), x, y + title_below);
  draw::pen = {.font = lang_get_font("smallfont"), .align_x = draw::Align::centre};
  draw::text(x, y + points_below, std::to_string(comboscoremax));
  if (combo >= hits_a_badge) draw::sprite(spr_combovery, 0, x + badge.x, y + badge.y);
}
