// What the player gets for a combo: praise while it runs, and its points at its end.

#include "presentation/hud/popups.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/hud.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_combotitle)
DEFINE_KIND(obj_comboend)

// Each title has two pictures, which alternate.
static void alternate(double& index) { index = std::fmod(index + 0.35, 2); }

static int titles() { return spr_comboend_title1->frames / 2; }
static constexpr int hits_a_title = 5;
// After the last title the first one comes again.
static double picture_of(int title, double index) { return title % titles() * 2 + std::floor(index); }

static double right_column() { return draw::width() - 128.0; }

// ---- Praise ------------------------------------------------------------------------------------

void obj_combotitle::create() {
  persistent = true;
  depth = -100;
  sprite = in_his_looks(spr_comboend_title1);
  frame_speed = 0;
  constexpr double below_the_television = 290;
  x = right_column();
  y = below_the_television;
  alarms[ends] = 120;
  alarms[leaves_trail] = 3;
  sound_event_one_shot("event:/sfx/ui/comboup");
}

void obj_combotitle::alarm(int which) {
  if (which == ends) return destroy(*this);
  afterimages.push_back({.x = x, .y = y, .frame = frame, .alpha = 0.8});
  alarms[leaves_trail] = 3;
}

void obj_combotitle::step() {
  for (Trail& trail : afterimages) trail.alpha -= 0.15;
  std::erase_if(afterimages, [](const Trail& trail) { return sunk_to(trail.alpha, 0); });
  alternate(title_index);
  frame = picture_of(title, title_index);
  x = right_column();
}

static constexpr int hits_a_badge = 80;

// Draws the praise, and a badge for every 80 hits. There are three badges in a row, each a little higher. Each row lies
// lower than the one before, and a little to the right. The praise lies over the last row.
void obj_combotitle::draw_screen() {
  if (!hud_on()) return;
  constexpr int most_badges = 200, badges_a_row = 3;
  constexpr int badge_width = 60, badge_rises = 5, row_height = 24, row_shift = 6, praise_shift = 2;  // pixels
  constexpr Point first_badge{-65, -16};                                            // from the praise
  const int badges = std::clamp(global.combo / hits_a_badge, 0, most_badges);
  const int rows_above = (badges - 1) / badges_a_row;
  const double aside = praise_shift * rows_above, below = row_height * rows_above;
  for (const Trail& trail : afterimages)
    draw::sprite(sprite, trail.frame, trail.x + aside, trail.y + below, {.alpha = trail.alpha});
  draw::sprite(sprite, frame, x + aside, y + below);
  for (int i = 0; i < badges; ++i) {
    const int row = i / badges_a_row, column = i % badges_a_row;
    const double row_x = x + first_badge.x + row_shift * row, row_y = y + first_badge.y + row_height * row;
    draw::sprite(spr_combovery, 0, row_x + badge_width * column, row_y - badge_rises * column);
  }
}

// ---- What a combo was worth --------------------------------------------------------------------

Sprite some_topping() {
  return chance_of_looks.one_of(
      {spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4, spr_collecticon5});
}

void obj_comboend::create() {
  persistent = true;
  depth = -300;
  constexpr double below_the_corner = 197;
  x = right_column();
  y = start_y = below_the_corner;
  global.combodropped = true;
}

void obj_comboend::alarm(int) { destroy(*this); }

void obj_comboend::step() {
  if (room_facts().after_level) return destroy(*this);
  x = right_column();
  const bool next_combo_runs = global.combotime > 0 && global.combo > 0;
  if (next_combo_runs) y = Approach(y, start_y + 100, 10);
  alternate(title_index);
  if (timer > 0) {
    --timer;
    return;
  }
  timer = 1;  // an icon in every second frame
  pay();
}

void obj_comboend::pay() {
  if (comboscore > 0) {
    combominus = std::max(combominus, 1);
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
  draw::sprite(spr_comboend, 0, x, y);
  draw::sprite(in_his_looks(spr_comboend_title1), picture_of(combo / hits_a_title, title_index), x, y + 30);
  draw::pen = {.font = lang_get_font("smallfont"), .align_x = draw::Align::centre};
  draw::text(x, y + 70, std::to_string(comboscoremax));
  if (combo >= hits_a_badge) draw::sprite(spr_combovery, 0, x - 65, y + 24);
}
