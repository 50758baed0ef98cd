#include "level/cycle/run/endlevelfade.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/hud/tips.h"
#include "presentation/palette.h"

DEFINE_KIND(obj_endlevelfade)
DEFINE_KIND(obj_whiteclear)

void obj_endlevelfade::go_to_rank(const RunResult& of_run, bool toppins_cheer) {
  target = room_named("rank_room");
  result = of_run;
  freed_toppins_cheer = toppins_cheer;
  alarms[changes_room] = 235;  // time to see the player, and his toppins cheer
}

void obj_endlevelfade::go_without_rank(Room room, std::string tip) {
  target = room;
  shown_tip = std::move(tip);
  alarms[changes_room] = 120;
}

void obj_endlevelfade::alarm(int) {
  if (room_loads(target)) aim_players(target, "A");
  else target = aim_at_hub();  // the target's file is missing or damaged
  scr_room_goto(target);
  if (leads_to_rank()) return;  // the rank screen ends the run
  scr_playerreset();
  make<obj_whiteclear>();
  forget_run();
  if (!shown_tip.empty()) create_transformation_tip(shown_tip);
}

static bool on_rank_screen() { return current_room() == "rank_room"; }

void obj_endlevelfade::step() {
  constexpr int seen_at_the_gate = 60;  // frames for which the player is seen before the picture whitens
  ++age;
  if (on_rank_screen()) {  // which appears out of the white
    fade = Approach(fade, 0, 0.1);
    if (sunk_to(fade, 0)) remove(*this);
  } else if (!leads_to_rank()) {
    fade = Approach(fade, 1, 0.1);
  } else if (age >= seen_at_the_gate) {
    fade = Approach(fade, 1, 0.02);
  }
}

void obj_endlevelfade::draw_screen() {
  draw::cover_screen(white, fade);
  const auto* player = first<obj_player1>();
  if (player && leads_to_rank() && !on_rank_screen()) draw_player(*player);
}

// Draws the player in front of the white. In the end he fades, too: the rank screen appears out of pure white.
void obj_endlevelfade::draw_player(const obj_player& player) const {
  constexpr double fades_for = 15;  // frames
  const double alpha = std::min(fade, alarms[changes_room].left() / fades_for);
  const double zoom = draw::width() / view.width;
  const Point place{(player.x - view.x) * zoom, (player.y - view.y) * zoom};
  draw::sprite(player.likeness(player.sprite), player.frame, place.x, place.y,
               {.scale_x = player.xscale * zoom, .scale_y = zoom, .alpha = alpha, .effect = clothes_of(player)});
  if (freed_toppins_cheer) draw_toppins(place, alpha);
}

// The height of a toppin that hops for joy. Each hops a little later than the one before.
static double height_of_hop(int age, int toppin) {
  constexpr double highest = 14;              // pixels
  constexpr double pace = 0.16, delay = 0.9;  // radians: a frame, and from one toppin to the next
  return std::max(std::sin(age * pace - toppin * delay), 0.0) * highest;
}

// Draws the freed toppins in a row under the player.
void obj_endlevelfade::draw_toppins(Point player, double alpha) const {
  constexpr double apart = 56, margin = 40;
  const double half = (count_of(result.toppins) - 1) * apart / 2;  // of the row's width
  const double leftmost = half + margin, rightmost = std::max(draw::width() - half - margin, leftmost);
  const double row_y = std::min(player.y + 70, draw::height() - 56.0);
  double next_x = std::clamp(player.x, leftmost, rightmost) - half;
  for (int i = 0; i < 5; ++i) {
    if (!result.toppins[i]) continue;
    const double hop = height_of_hop(age, i);
    const bool cheers = hop > 4;
    draw::sprite(toppin_picture(i, cheers), age * 0.35, next_x, row_y - hop, {.alpha = alpha});
    next_x += apart;
  }
}

void obj_whiteclear::step() {
  alpha -= 0.1;
  if (sunk_to(alpha, 0)) remove(*this);
}

void obj_whiteclear::draw_screen() { draw::cover_screen(white, alpha); }
