// The score in the corner, and the points that a combo adds at its end. Both are part of the camera, which lives on
// from room to room.

#include <array>

#include "engine/draw.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/rank.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

// ---- The end of a combo ------------------------------------------------------------------------

// Pays the rest of an earlier combo's points at once.
static void settle(obj_comboend& old) {
  constexpr int points_an_icon = 10;
  constexpr int above = 100, around = 60;  // pixels from the player
  const auto* player = first<obj_player1>();
  while (player && old.comboscore > 0) {
    const Point at{player->x + chance_of_looks.whole(-around, around),
                   player->y - above + chance_of_looks.whole(-around, around)};
    create_collect(at.x, at.y, some_topping(), points_an_icon);
    old.comboscore -= points_an_icon;
  }
  destroy(old);
}

// Shows what the combo was worth.
static void end_combo() {
  const bool pays_nothing_here = room_facts().pays_no_combo || is_bossroom();
  if (pays_nothing_here) return destroy_all<obj_comboend>();
  for (auto& old : all<obj_comboend>()) settle(old);

  obj_comboend& end = make<obj_comboend>();
  end.combo = global.savedcombo;
  end.comboscore = end.comboscoremax = global.comboscore;
  end.combominus = std::max(pixel(global.comboscore / 50.0), 1);  // about 50 icons in all
  notification_push(Notice::combo_ended, {end.combo});
  global.comboscore = global.savedcombo = 0;
}

void obj_camera::watch_combo() {
  if (global.combo > 0) comboend = true;
  const bool has_ended = global.combo == 0 && comboend;
  if (!has_ended) return;
  comboend = false;
  end_combo();
}

// ---- The score ---------------------------------------------------------------------------------

// The score as it is shown: without the points of the combo that runs, those that ended combos still have to pay, and
// those whose icon is on its way.
static int landed_points() {
  int points = global.collect - global.comboscore;
  for (const auto& end : all<obj_comboend>()) points -= end.comboscore;
  for (const collect_record& icon : global.collect_list) points -= icon.value;
  return std::max(points, 0);
}

enum { d_rank, c_rank, b_rank, a_rank, s_rank, p_rank };

// The points for the ranks from D to S. All are 0 outside levels.
static std::array<int, 5> rank_costs() { return {0, global.crank, global.brank, global.arank, global.srank}; }

static int rank_of(int points) {
  if (global.srank == 0) return d_rank;
  if (points >= global.srank) return scr_is_p_rank() ? p_rank : s_rank;
  if (points >= global.arank) return a_rank;
  if (points >= global.brank) return b_rank;
  return points >= global.crank ? c_rank : d_rank;
}

// The share of the points from this rank to the next that the player has, 0 to 1.
static double progress_to_next_rank(int points, int rank) {
  if (rank >= s_rank) return 1;
  const auto costs = rank_costs();
  const double needed = costs[rank + 1] - costs[rank];
  return needed > 0 ? std::clamp((points - costs[rank]) / needed, 0.0, 1.0) : 0;
}

static bool shows_score(const obj_camera& camera) {
  if (!camera.visible || is_bossroom()) return false;
  const auto* player = first<obj_player1>();
  const bool has_lost = player && player->state == states::gameover;
  return !has_lost && !exists<Speaker>() && !exists<obj_endlevelfade>();
}

// Moves the score away from a player who is in its corner of the room.
static void move_score(ScoreDisplay& score) {
  constexpr double corner_width = 250, corner_height = 169;  // pixels
  const auto* player = first<obj_player1>();
  const bool in_the_way = player && player->x < corner_width && player->y < corner_height;
  constexpr double away = -300, speed = 15;
  score.hud_posY = Approach(score.hud_posY, in_the_way ? away : 0, speed);
}

// Each new number is painted in other colours.
static std::vector<int> colours_for_digits(int number) {
  std::vector<int> colours(std::to_string(number).size());
  for (int& colour : colours) colour = chance_of_looks.whole(0, 3);
  return colours;
}

void obj_camera::update_score() {
  collect_shake /= 2;
  if (!shows_score(*this)) return;
  move_score(*this);

  const int rank = rank_of(global.collect);
  if (rank != previousrank) {
    play_rank_change(rank, previousrank);
    rank_scale = 3;
    previousrank = rank;
  }
  rank_scale = Approach(rank_scale, 1, 0.2);

  const int points = landed_points();
  if (points == lastcollect) return;
  lastcollect = points;
  color_array = colours_for_digits(points);
}

static void draw_pizza(double x, double y, double alpha) {
  static constexpr Sprite toppings[] = {spr_pizzascore, spr_pizzascore_pepper, spr_pizzascore_pepperoni,
                                        spr_pizzascore_olive, spr_pizzascore_shroom};
  const auto costs = rank_costs();
  for (int rank = d_rank; rank <= s_rank; ++rank) {
    const bool is_plain = rank == d_rank;  // the pizza itself, which is always there
    const bool has_rank = costs[rank] > 0 && global.collect >= costs[rank];
    if (is_plain || has_rank) draw::sprite(toppings[rank], 0, x, y, {.alpha = alpha});
  }
}

static void draw_rank(double x, double y, int rank, double scale) {
  draw::sprite(spr_ranks_hud, rank, x, y, {.scale_x = scale, .scale_y = scale});
  const Sprite fill = spr_ranks_hudfill;
  const double filled = std::floor(fill->height * progress_to_next_rank(global.collect, rank));
  const double empty = fill->height - filled;
  draw::sprite_part(fill, rank, 0, empty, fill->width, filled, x - fill->origin_x, y - fill->origin_y + empty);
}

// Writes the number, each digit in its own colour.
static void draw_points(double middle, double top, int points, const std::vector<int>& colours, double alpha) {
  const std::string digits = std::to_string(points);
  draw::pen.font = global.collectfont.get();
  draw::pen.alpha = alpha;
  const double width = draw::text_width(digits), digit_width = width / static_cast<double>(digits.size());
  for (std::size_t i = 0; i < digits.size(); ++i) {
    const double left = middle - width / 2 + digit_width * static_cast<double>(i);
    const double raised = i % 2 ? 5 : 0;  // every second digit stands higher
    draw::pen.effect = draw::palette(spr_camera_digitpalette, i < colours.size() ? colours[i] : 0);
    draw::text(left, top - raised, std::string_view(digits).substr(i, 1));
  }
}

void obj_camera::draw_screen() {
  if (!shows_score(*this) || current_room() == "editor_room") return;
  constexpr Point pizza{121, 90};
  constexpr Point rank{142, -22};         // from the pizza
  constexpr double points_above_it = 56;  // pixels
  auto tremble = [most = pixel(collect_shake)] { return chance_of_looks.whole(-most, most); };
  const double x = pizza.x + tremble();
  const double y = pizza.y + hud_posY + tremble();
  draw_pizza(x, y, alpha);
  draw_rank(x + rank.x, y + rank.y, previousrank, rank_scale);
  draw_points(x, y - points_above_it, std::max(lastcollect, 0), color_array, alpha);
}
